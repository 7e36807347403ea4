import QtQuick
import Tessellane.Components
import Tessellane.Console

// How much the program is used, on all systems.
Column {
    id: dashboard

    readonly property var source: service.figures
    readonly property var figures: source.value

    function refresh() { source.refresh() }

    ServiceDashboard { id: service }
    Card {
        width: parent.width
        implicitHeight: failed.height + 40
        visible: dashboard.source.failure !== ""

        LoadFailedView {
            id: failed
            anchors.centerIn: parent
            width: parent.width - 40
            isPart: true
            missing: Texts.translate("adminDashboardFailed")
            failure: dashboard.source.failure
            onRetry: service.days = service.days
        }
    }
    Rectangle {
        width: parent.width
        height: column.height + 36
        visible: dashboard.source.failure === ""
        radius: 18
        border { width: 1; color: Qt.alpha(DashboardLooks.cyan, 0.35) }
        gradient: Gradient {
            GradientStop { position: 0; color: "#141B2E" }
            GradientStop { position: 1; color: "#0B1020" }
        }

        Column {
            id: column
            x: 18
            y: 18
            width: parent.width - 36
            spacing: 16

            Item {
                width: parent.width
                height: Math.max(badge.height, title.height, date.height)

                IconBadge {
                    id: badge
                    anchors.verticalCenter: parent.verticalCenter
                    symbol: "monitor_heart"
                    tone: DashboardLooks.cyan
                }
                Label {
                    id: title
                    anchors {
                        left: badge.right; leftMargin: 10
                        right: date.left; rightMargin: 10
                        verticalCenter: parent.verticalCenter
                    }
                    text: Texts.translate("adminDashboardTitle")
                    size: 16
                    font.weight: 800
                    color: DashboardLooks.ink
                    wrapMode: Text.Wrap
                    Accessible.role: Accessible.Heading
                }
                Rectangle {
                    id: date
                    anchors { right: parent.right; verticalCenter: parent.verticalCenter }
                    width: day.x + day.width + 10
                    height: day.height + 8
                    radius: height / 2
                    color: Qt.alpha("white", 0.1)

                    Rectangle {
                        x: 10
                        anchors.verticalCenter: parent.verticalCenter
                        width: 6
                        height: 6
                        radius: 3
                        color: DashboardLooks.green
                    }
                    DashboardLabel {
                        id: day
                        x: 22
                        anchors.verticalCenter: parent.verticalCenter
                        text: dashboard.figures?.date || Texts.translate("adminDashboardLive")
                        wrapMode: Text.NoWrap
                    }
                }
            }
            Flow {
                width: parent.width
                spacing: 8

                Repeater {
                    model: [[1, "adminDashboardToday"], [3, "adminDashboardDays3"], [7, "adminDashboardDays7"],
                            [30, "adminDashboardDays30"]]

                    ChoiceChip {
                        required property var modelData

                        text: Texts.translate(modelData[1])
                        selected: service.days === modelData[0]
                        inkColor: selected ? "black" : DashboardLooks.quietInk
                        fillColor: selected ? DashboardLooks.cyan : Qt.alpha("white", hovered ? 0.2 : 0.12)
                        frameColor: "transparent"
                        hoverEnabled: true
                        onClicked: service.days = modelData[0]
                    }
                }
            }
            Item {
                id: room

                // What lies below stays where it is while other days load.
                property real usualHeight: 200

                width: parent.width
                height: content.item?.height ?? usualHeight

                ProgressRing {
                    anchors.centerIn: parent
                    visible: !dashboard.figures
                    size: 32
                    color: DashboardLooks.cyan
                }
                Loader {
                    id: content
                    width: parent.width
                    active: Boolean(dashboard.figures)
                    sourceComponent: DashboardContent {
                        figures: dashboard.figures
                        days: service.days
                        onHeightChanged: if (height > 0) room.usualHeight = height
                    }
                }
            }
        }
    }
}
