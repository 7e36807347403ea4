import QtQuick
import QtQuick.Layouts
import Tessellane.Components

// The code that a colour gets, and the way to another one.
ChoiceRow {
    id: button

    required property string code
    // What it gets without one.
    required property string nextCode
    // The key of the text that tells what is wrong with the code, or nothing.
    required property string fault

    horizontalPadding: 10
    verticalPadding: 8
    radius: 10
    fill: AppColors.panelBackground
    text: Texts.translate("editorPaletteCodeLabel")
    Accessible.description: code

    contentItem: RowLayout {
        spacing: 12

        ColumnLayout {
            spacing: 2

            Label { text: button.text; size: 11; color: AppColors.textSecondary }
            Label {
                Layout.fillWidth: true
                text: button.code || Texts.translate("editorPaletteCodeAutoHint", {code: button.nextCode})
                font.weight: button.code ? 800 : 400
                elide: Text.ElideRight
            }
            Label {
                Layout.fillWidth: true
                text: Texts.translate(button.fault || "editorCodeRandomHint")
                size: 11
                color: button.fault ? AppColors.danger : AppColors.textSecondary
                wrapMode: Text.Wrap
            }
        }
        Icon { name: "edit"; size: 18; color: AppColors.textSecondary }
    }

    Surface {
        anchors.fill: parent
        visible: button.fault !== ""
        radius: 10
        borderWidth: 1.5
        borderColor: AppColors.danger
    }
}
