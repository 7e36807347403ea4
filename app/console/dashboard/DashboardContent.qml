import QtQuick
import QtQuick.Layouts
import Tessellane.Components
import Tessellane.Console

// The figures of the dashboard for so many days.
Column {
    id: view

    required property var figures // DashboardFigures
    required property int days
    readonly property bool isToday: days === 1
    // Whether the trend is visible can't tell: nothing is while another page covers this one, whose height stays.
    readonly property bool hasTrend: !isToday && figures.latestDays.length > 0
    readonly property string range: isToday ? Texts.translate("adminDashboardRangeToday")
                                            : Texts.translate("adminDashboardRange", {days})

    function people(count: real): string { return Texts.translate("adminDashboardPeople", {count}) }
    function devices(count: real): string { return Texts.translate("adminDashboardDevices", {count}) }

    spacing: 16

    component Heading: Label {
        width: view.width
        size: 14
        font.weight: 700
        color: DashboardLooks.ink
        wrapMode: Text.Wrap
        Accessible.role: Accessible.Heading
    }
    component Line: Rectangle { width: view.width; height: 1; color: Qt.alpha("white", 0.12) }
    component Metric: DashboardMetricCard {
        Layout.fillWidth: true
        Layout.preferredWidth: 1 // all are as wide
        Layout.fillHeight: true
    }

    Rectangle {
        width: parent.width
        height: active.height + 28
        visible: !view.isToday
        radius: 12
        color: Qt.alpha(DashboardLooks.cyan, 0.1)
        border { width: 1; color: Qt.alpha(DashboardLooks.cyan, 0.4) }

        Column {
            id: active
            x: 14
            y: 14
            width: parent.width - 28

            DashboardLabel {
                width: parent.width
                text: Texts.translate("adminDashboardRangeActive", {days: view.days})
            }
            Label {
                width: parent.width
                text: view.people(view.figures.rangeActive.total)
                size: 30
                font.weight: 900
                color: DashboardLooks.cyan
                shrinks: true
            }
            DashboardLabel {
                width: parent.width
                text: Texts.translate("adminDashboardRangeDevices", {
                    devices: view.figures.rangeActive.totalDevices, known: view.figures.rangeActive.loggedIn,
                    anonymous: view.figures.rangeActive.anonymous
                })
            }
        }
    }
    GridLayout {
        width: parent.width
        columns: view.isToday && width >= 760 ? 4 : 2
        columnSpacing: 10
        rowSpacing: 10

        Metric {
            visible: view.isToday
            symbol: "flash_on"
            tone: DashboardLooks.green
            label: Texts.translate("adminDashboardDau")
            value: view.people(view.figures.dau.total)
            footnote: Texts.translate("adminDashboardDauNote", {devices: view.figures.dau.totalDevices,
                                                                anonymous: view.figures.dau.anonymous})
        }
        Metric {
            visible: view.isToday
            symbol: "waves"
            tone: DashboardLooks.cyan
            label: Texts.translate("adminDashboardWau")
            value: view.people(view.figures.wau.total)
            footnote: view.devices(view.figures.wau.totalDevices)
        }
        Metric {
            visible: view.isToday
            symbol: "star"
            tone: DashboardLooks.amber
            label: Texts.translate("adminDashboardMau")
            value: view.people(view.figures.mau.total)
            footnote: view.devices(view.figures.mau.totalDevices)
        }
        Metric {
            visible: !view.isToday
            symbol: "devices"
            tone: DashboardLooks.green
            label: Texts.translate("adminDashboardNewDevices", {days: view.days})
            value: Texts.translate("adminDashboardDeviceCount", {count: view.figures.newDevices})
            footnote: Texts.translate("adminDashboardNewUsers", {count: view.figures.newUsers})
        }
        Metric {
            symbol: "timer"
            tone: view.isToday ? DashboardLooks.lilac : DashboardLooks.amber
            label: Texts.translate(view.isToday ? "adminDashboardQuality" : "adminDashboardStay")
            value: Texts.duration(view.figures.avgSessionDuration)
            footnote: Texts.translate(view.isToday ? "adminDashboardSessionsToday" : "adminDashboardSessions",
                                      {count: view.figures.totalSessions})
        }
    }
    Flow {
        width: parent.width
        visible: view.isToday
        spacing: 10

        Repeater {
            model: [["smartphone", Texts.translate("adminDashboardNewDevicesToday", {count: view.figures.newDevices})],
                    ["person_add", Texts.translate("adminDashboardNewUsersToday", {count: view.figures.newUsers})]]

            Rectangle {
                id: pill

                required property var modelData

                width: fact.x + fact.width + 14
                height: fact.height + 14
                radius: height / 2
                color: Qt.alpha("white", 0.08)

                Icon {
                    x: 12
                    anchors.verticalCenter: parent.verticalCenter
                    name: pill.modelData[0]
                    size: 16
                    color: DashboardLooks.cyan
                }
                DashboardLabel {
                    id: fact
                    x: 36
                    anchors.verticalCenter: parent.verticalCenter
                    text: pill.modelData[1]
                    wrapMode: Text.NoWrap
                }
            }
        }
    }
    Line {}
    Heading { text: Texts.translate("adminDashboardBreakdown", {range: view.range}) }
    DashboardLabel {
        width: parent.width
        visible: view.figures.platformVersionDistribution.length === 0
        text: Texts.translate("adminDashboardNothing")
    }
    PlatformVersionBreakdown {
        width: parent.width
        visible: groups.length > 0
        groups: view.figures.platformVersionDistribution
    }
    Line { visible: view.hasTrend }
    Heading { visible: view.hasTrend; text: Texts.translate("adminDashboardTrend") }
    DailyPlatformTrend {
        width: parent.width
        visible: view.hasTrend
        latestDays: view.figures.latestDays
    }
    Line { visible: platforms.groups.length > 0 || versions.groups.length > 0 }
    DistributionSummary {
        id: platforms
        width: parent.width
        visible: groups.length > 0
        title: Texts.translate("adminDashboardPlatforms", {range: view.range})
        groups: view.figures.platformDistribution
        nameOf: group => group.platform
    }
    DistributionSummary {
        id: versions
        width: parent.width
        visible: groups.length > 0
        title: Texts.translate("adminDashboardVersions", {range: view.range})
        groups: view.figures.versionDistribution
        nameOf: group => group.appVersion
    }
}
