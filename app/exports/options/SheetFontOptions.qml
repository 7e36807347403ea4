import QtQuick
import Tessellane.Components
import Tessellane.Exports

ExportOptionsDialog {
    id: dialog

    readonly property var fonts: PixelFonts.list.value ?? []

    title: Texts.translate("blueprintFont")
    contentSpacing: 4

    OptionRow {
        icon.name: "text_fields"
        isOn: !dialog.work.fontName
        text: Texts.translate("blueprintFontDefault")
        onClicked: dialog.work.changeSheet({fontId: null})
    }
    Repeater {
        model: dialog.fonts

        OptionRow {
            required property var modelData

            icon.name: "text_fields"
            isOn: dialog.work.sheet.fontId === modelData.id
            text: modelData.name
            fontFamily: PixelFonts.familyOf(modelData)
            onClicked: dialog.work.changeSheet({fontId: modelData.id})
        }
    }
    Label {
        width: parent.width
        visible: dialog.fonts.length === 0 && !PixelFonts.list.loading
        text: Texts.translate("blueprintFontUnavailable")
        size: 12
        color: AppColors.textSecondary
        wrapMode: Text.Wrap
    }
}
