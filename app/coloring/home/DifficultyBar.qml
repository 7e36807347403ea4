import QtQuick
import Tessellane.Coloring
import Tessellane.Components

// Shows only the works that are so difficult.
Surface {
    id: bar

    property int difficulty: 0 // for all

    signal chosen(difficulty: int)

    implicitHeight: 40
    radius: 14
    color: AppColors.panelBackground

    Row {
        x: 4
        y: 4

        Repeater {
            model: ["grid_view", "looks_one", "looks_two", "looks_3", "looks_4"]

            BareButton {
                id: tab

                required property int index
                required property string modelData
                readonly property bool selected: index === bar.difficulty
                readonly property color hue: index > 0 ? ColoringLooks.difficultyColor(index) : AppColors.accent
                readonly property color inkColor: selected ? Ink.on(hue) : AppColors.textSecondary

                width: (bar.width - 8) / 5
                height: bar.height - 8
                horizontalPadding: 4
                focusRadius: 13
                text: index > 0 ? ColoringLooks.difficultyText(index) : Texts.translate("coloringHomeDifficultyAll")
                Accessible.role: Accessible.RadioButton
                Accessible.checkable: true
                Accessible.checked: selected
                onClicked: bar.chosen(index)

                background: Surface {
                    radius: 10
                    color: tab.selected ? tab.hue : Qt.alpha(tab.hue, 0)
                    shadows: Shadow { color: Qt.alpha(tab.hue, tab.selected ? 0.35 : 0); y: 2; blur: 6 }
                    Behavior on color { ColorAnimation { duration: Motion.calm; easing: Motion.easeOutCubic } }
                }
                contentItem: Item {
                    Row {
                        anchors.centerIn: parent
                        spacing: 4

                        Icon {
                            anchors.verticalCenter: parent.verticalCenter
                            visible: tab.width >= 84
                            name: tab.modelData
                            size: 16
                            color: tab.inkColor
                        }
                        Label {
                            width: Math.min(implicitWidth, tab.width - 8 - (tab.width >= 84 ? 20 : 0))
                            text: tab.text
                            size: 13
                            font.weight: tab.selected ? 700 : 500
                            color: tab.inkColor
                            elide: Text.ElideRight
                            shrinks: true
                        }
                    }
                }
            }
        }
    }
}
