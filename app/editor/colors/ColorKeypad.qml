import QtQuick
import Tessellane.Components
import Tessellane.Editor

// Digits and letters to write the code of a colour with.
Surface {
    id: keypad

    required property string query

    signal queryEdited(query: string)
    signal closed()

    implicitWidth: 76
    radius: 10
    color: WorkspaceColors.depth
    borderWidth: 1
    borderColor: "#14FFFFFF"

    BareButton {
        id: head
        width: parent.width
        scheme: WorkspaceColors
        focusRadius: 10
        text: Texts.translate("editorHideKeypad")
        onClicked: keypad.closed()

        contentItem: Item {
            implicitHeight: 28

            Label {
                anchors { left: parent.left; right: arrow.left; leftMargin: 8; verticalCenter: parent.verticalCenter }
                text: keypad.query || "…"
                size: 12
                font.weight: 700
                color: keypad.query === "" ? WorkspaceColors.textSecondary : WorkspaceColors.textPrimary
                horizontalAlignment: Text.AlignHCenter
                elide: Text.ElideLeft
            }
            Icon {
                id: arrow
                anchors { right: parent.right; rightMargin: 6; verticalCenter: parent.verticalCenter }
                name: "chevron_right"
                size: 18
                color: WorkspaceColors.textSecondary
            }
        }
    }
    Divider { y: head.height; width: parent.width; color: WorkspaceColors.line }
    ScrollingColumn {
        anchors { fill: parent; topMargin: head.height + 7; bottomMargin: 6 }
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

                    scheme: WorkspaceColors
                    special: index >= 36
                    text: modelData
                    Accessible.name: isClear ? Texts.translate("commonClearSearch") : text
                    onClicked: keypad.queryEdited(isClear ? "" : special ? keypad.query.slice(0, -1) : keypad.query + text)
                }
            }
        }
    }
}
