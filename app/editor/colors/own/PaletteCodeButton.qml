import QtQuick
import QtQuick.Layouts
import Tessellane.Components

// The code that a colour gets, and the way to another one.
BlockPressable {
    id: button

    required property string code
    // What it gets without one.
    required property string nextCode
    // The key of the text that tells what is wrong with the code, or nothing.
    required property string fault

    implicitHeight: row.implicitHeight + 20
    frameColor: fault ? BlockColors.pink : BlockColors.frame
    text: Texts.translate("editorPaletteCodeLabel")
    Accessible.description: code

    RowLayout {
        id: row
        anchors { left: parent.left; right: parent.right; margins: 14; verticalCenter: parent.verticalCenter }
        spacing: 12

        ColumnLayout {
            spacing: 2

            BlockSectionLabel { leftPadding: 0; text: button.text }
            Label {
                Layout.fillWidth: true
                text: button.code || Texts.translate("editorPaletteCodeAutoHint", {code: button.nextCode})
                font.weight: button.code ? 900 : 400
                color: BlockColors.ink
                elide: Text.ElideRight
            }
            Label {
                Layout.fillWidth: true
                text: Texts.translate(button.fault || "editorCodeRandomHint")
                size: 11
                color: button.fault ? BlockColors.errorInk : BlockColors.softInk
                wrapMode: Text.Wrap
            }
        }
        Icon { name: "edit"; size: 18; color: BlockColors.ink }
    }
}
