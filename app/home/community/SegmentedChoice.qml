import QtQuick
import Tessellane.Components

// A few short answers that share one track.
Surface {
    id: choice

    property var options // each {value, label}
    property var current

    signal chosen(value: var)

    implicitHeight: 32
    radius: 10
    color: AppColors.panelBackground
    borderWidth: 1
    borderColor: AppColors.border

    Row {
        x: 3
        y: 3

        Repeater {
            model: choice.options

            BareButton {
                id: segment

                required property var modelData
                readonly property bool selected: modelData.value === choice.current

                width: (choice.width - 6) / choice.options.length
                height: choice.height - 6
                horizontalPadding: 6
                focusRadius: 8
                text: modelData.label
                Accessible.role: Accessible.RadioButton
                Accessible.checkable: true
                Accessible.checked: selected
                onClicked: choice.chosen(modelData.value)

                background: Item {
                    Surface {
                        anchors { fill: parent; leftMargin: 2; rightMargin: 2 }
                        visible: segment.selected
                        radius: 7
                        color: AppColors.noteBackground
                        borderWidth: 1
                        borderColor: Qt.alpha(AppColors.accent, 0.45)
                        shadows: Shadow { color: "#0F000000"; y: 1; blur: 4 }
                    }
                }
                contentItem: Label {
                    text: segment.text
                    size: 11.5
                    font.weight: segment.selected ? 700 : 500
                    color: segment.selected ? AppColors.accent : AppColors.textSecondary
                    horizontalAlignment: Text.AlignHCenter
                    elide: Text.ElideRight
                    shrinks: true
                }
            }
        }
    }
}
