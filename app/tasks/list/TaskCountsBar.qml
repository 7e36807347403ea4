import QtQuick
import Tessellane.Components
import Tessellane.Tasks

// How many bead tasks are in each state. A press on a state shows only these.
Card {
    id: stats

    // A TaskCounts.
    required property var counts
    required property string status
    readonly property var states: TaskStatus.order.slice(0, 3)

    signal chosen(status: string)

    implicitHeight: 78
    radius: 20

    Row {
        anchors { fill: parent; margins: 6 }

        Repeater {
            model: stats.states

            Item {
                id: place

                required property string modelData
                required property int index

                width: parent.width / 3
                height: parent.height

                Rectangle {
                    visible: place.index > 0
                    anchors.verticalCenter: parent.verticalCenter
                    width: 1
                    height: 38
                    color: AppColors.border
                }
                Pressable {
                    id: tile

                    readonly property bool isActive: stats.status === place.modelData
                    readonly property color tone: TaskStatus.color(place.modelData)

                    anchors { fill: parent; leftMargin: 4; rightMargin: 4 }
                    focusRadius: 16
                    pressedScale: 0.97
                    text: TaskStatus.label(place.modelData)
                    Accessible.description: figure.text
                    Accessible.checkable: true
                    Accessible.checked: isActive
                    onClicked: stats.chosen(place.modelData)

                    contentItem: Surface {
                        radius: 15
                        color: Qt.alpha(tile.tone, tile.isActive ? Theme.isDark ? 0.2 : 0.09 : 0)
                        Behavior on color { ColorAnimation { duration: 160 } }

                        Column {
                            anchors.centerIn: parent
                            width: parent.width - 8
                            spacing: 1

                            Row {
                                anchors.horizontalCenter: parent.horizontalCenter
                                spacing: 6

                                Icon {
                                    anchors.verticalCenter: parent.verticalCenter
                                    name: TaskStatus.symbol(place.modelData)
                                    size: 20
                                    color: tile.tone
                                }
                                Label {
                                    id: figure
                                    text: stats.counts[place.modelData]
                                    size: 22
                                    font.weight: 900
                                    color: TaskStatus.inkColor(place.modelData)
                                }
                            }
                            Label {
                                width: parent.width
                                text: tile.text
                                size: 12
                                color: tile.isActive ? AppColors.textPrimary : AppColors.textSecondary
                                horizontalAlignment: Text.AlignHCenter
                                elide: Text.ElideRight
                                shrinks: true
                            }
                        }
                    }
                }
            }
        }
    }
}
