import QtQuick
import QtQuick.Layouts
import Tessellane.Components
import Tessellane.Console

// How many use which version on which system.
GridLayout {
    id: breakdown

    property var groups // of UserGroup

    columns: width >= 680 ? 2 : 1
    columnSpacing: 10
    rowSpacing: 10

    Repeater {
        model: breakdown.groups

        Rectangle {
            id: card

            required property var modelData
            readonly property color tone: DashboardLooks.platformColor(modelData.platform)

            Layout.fillWidth: true
            Layout.preferredWidth: 1
            implicitHeight: column.height + 24
            radius: 12
            color: Qt.alpha("white", 0.06)

            Column {
                id: column
                x: 12
                y: 12
                width: parent.width - 24
                spacing: 8

                Item {
                    width: parent.width
                    height: system.height

                    Rectangle {
                        id: system
                        width: Math.min(name.implicitWidth + 16, parent.width / 3)
                        height: name.height + 8
                        radius: 6
                        color: Qt.alpha(card.tone, 0.18)

                        Label {
                            id: name
                            anchors.centerIn: parent
                            width: parent.width - 16
                            text: DashboardLooks.platformText(card.modelData.platform)
                            size: 11
                            font.weight: 700
                            color: card.tone
                            elide: Text.ElideRight
                        }
                    }
                    Label {
                        anchors {
                            left: system.right; leftMargin: 8
                            right: users.left; rightMargin: 8
                            verticalCenter: parent.verticalCenter
                        }
                        text: "v" + (card.modelData.appVersion || "0.0.0")
                        font.weight: 700
                        color: DashboardLooks.ink
                        elide: Text.ElideRight
                    }
                    Label {
                        id: users
                        anchors { right: parent.right; verticalCenter: parent.verticalCenter }
                        text: Texts.translate("adminDashboardUsers", {count: card.modelData.userCount})
                        font.weight: 700
                        color: card.tone
                    }
                }
                Item {
                    width: parent.width
                    height: Math.max(devices.height, share.height)

                    DashboardLabel {
                        id: devices
                        width: parent.width - share.width - 8
                        text: Texts.translate("adminDashboardOwnDevices", {count: card.modelData.deviceCount})
                    }
                    DashboardLabel {
                        id: share
                        anchors.right: parent.right
                        text: Texts.translate("adminDashboardShare",
                                              {share: DashboardLooks.percentText(card.modelData.share)})
                        color: card.tone
                        wrapMode: Text.NoWrap
                    }
                }
                ShareBar {
                    width: parent.width
                    color: Qt.alpha("white", 0.1)
                    share: card.modelData.share
                    tone: card.tone
                }
            }
        }
    }
}
