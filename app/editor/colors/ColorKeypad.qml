import QtQuick
import Tessellane.Components

// Digits and letters to write the code of a colour with.
Surface {
    id: keypad

    required property string query

    signal queryEdited(query: string)

    implicitWidth: 76
    radius: 10
    color: AppColors.panelBackground
    borderWidth: 1
    borderColor: AppColors.border

    ScrollingColumn {
        anchors { fill: parent; topMargin: 6; bottomMargin: 6 }
        margin: 6

        Grid {
            columns: 2
            spacing: 4

            Repeater {
                model: [..."0123456789ABCDEFGHIJKLMNOPQRSTUVWXYZ", "⌫", "C"]

                KeypadKey {
                    required property int index
                    required property string modelData
                    readonly property bool isClear: index === 37 // there is a letter C, too

                    special: index >= 36
                    text: modelData
                    Accessible.name: isClear ? Texts.translate("editorClearSearch") : text
                    onClicked: keypad.queryEdited(isClear ? "" : special ? keypad.query.slice(0, -1) : keypad.query + text)
                }
            }
        }
    }
}
