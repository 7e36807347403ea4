import QtQuick
import QtQuick.Layouts
import Tessellane.Components
import Tessellane.Editor

// Shows what is searched for; a press opens or closes the keypad.
RowLayout {
    id: bar

    required property string query
    required property bool isOpen

    signal pressed()
    signal cleared()

    spacing: 6

    BareButton {
        Layout.fillWidth: true
        scheme: WorkspaceColors
        focusRadius: 9
        text: Texts.translate("editorSearchColor")
        Accessible.description: bar.query
        onClicked: bar.pressed()

        contentItem: Surface {
            implicitHeight: 32
            radius: 6
            color: WorkspaceColors.panelBackground
            borderWidth: 1
            borderColor: bar.query === "" ? "#1AFFFFFF" : Qt.alpha(WorkspaceColors.accent, 0.5)

            RowLayout {
                anchors { fill: parent; leftMargin: 10; rightMargin: 8 }
                spacing: 8

                Icon { name: "search"; size: 16; color: WorkspaceColors.textSecondary }
                Label {
                    Layout.fillWidth: true
                    text: bar.query || Texts.translate("editorSearchColor")
                    size: 12
                    color: bar.query === "" ? WorkspaceColors.textSecondary : WorkspaceColors.textPrimary
                    elide: Text.ElideRight
                }
                Icon {
                    name: bar.isOpen ? "keyboard_double_arrow_right" : "keyboard_double_arrow_left"
                    size: 16
                    color: WorkspaceColors.textSecondary
                }
            }
        }
    }
    OptionIconButton {
        visible: bar.query !== ""
        radius: 6
        fillColor: WorkspaceColors.panelBackground
        icon.name: "close"
        text: Texts.translate("commonClearSearch")
        onClicked: bar.cleared()
    }
}
