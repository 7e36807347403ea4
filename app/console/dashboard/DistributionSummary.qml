import QtQuick
import Tessellane.Components
import Tessellane.Console

// What part of the users each group is.
Column {
    id: summary

    property alias title: heading.text
    property var groups // of UserGroup
    required property var nameOf

    spacing: 10

    Label {
        id: heading
        width: parent.width
        font.weight: 700
        color: DashboardLooks.ink
        wrapMode: Text.Wrap
        Accessible.role: Accessible.Heading
    }
    Repeater {
        model: summary.groups

        Column {
            id: row

            required property var modelData

            width: summary.width
            spacing: 4

            Item {
                width: parent.width
                height: Math.max(name.height, count.height)

                DashboardLabel {
                    id: name
                    width: parent.width - count.width - 8
                    text: summary.nameOf(row.modelData) || Texts.translate("adminUnknown")
                }
                DashboardLabel {
                    id: count
                    anchors.right: parent.right
                    text: Texts.translate("adminDashboardGroup", {
                        users: row.modelData.userCount, devices: row.modelData.deviceCount,
                        share: DashboardLooks.percentText(row.modelData.share)
                    })
                    color: DashboardLooks.ink
                    wrapMode: Text.NoWrap
                }
            }
            ShareBar {
                width: parent.width
                color: Qt.alpha("white", 0.1)
                share: row.modelData.share
                tone: DashboardLooks.cyan
            }
        }
    }
}
