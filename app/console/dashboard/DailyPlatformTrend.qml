import QtQuick
import Tessellane.Components
import Tessellane.Console

// How many used the program on each of the latest days.
Column {
    id: trend

    property var latestDays // of UsageOfDay

    spacing: 8

    Repeater {
        model: trend.latestDays

        Item {
            id: row

            required property var modelData

            width: trend.width
            height: Math.max(date.height, chips.height, sum.height)

            DashboardLabel { id: date; width: 78; text: row.modelData.date; topPadding: 4 }
            Flow {
                id: chips
                anchors { left: date.right; leftMargin: 8; right: sum.left; rightMargin: 8 }
                spacing: 6

                Repeater {
                    model: row.modelData.platforms

                    Rectangle {
                        id: chip

                        required property var modelData

                        width: part.width + 14
                        height: part.height + 8
                        radius: 6
                        color: Qt.alpha("white", 0.08)

                        DashboardLabel {
                            id: part
                            anchors.centerIn: parent
                            text: DashboardLooks.platformText(chip.modelData.platform) + ": " + chip.modelData.userCount
                            size: 11
                            color: DashboardLooks.platformColor(chip.modelData.platform)
                            wrapMode: Text.NoWrap
                        }
                    }
                }
            }
            Label {
                id: sum
                anchors.right: parent.right
                topPadding: 2
                text: Texts.translate("adminDashboardPeople", {count: row.modelData.userCount})
                size: 13
                font.weight: 700
                color: DashboardLooks.green
            }
        }
    }
}
