import QtQuick
import Tessellane.Canvas
import Tessellane.Components
import Tessellane.Editor

OptionPanel {
    id: panel

    required property Drawing drawing

    tone: "#FFCC80"

    OptionLabel { maximumWidth: 120; text: Texts.translate("toolOptTextFontSize") }
    OptionGroup {
        Repeater {
            model: TextStyle.offeredSizes

            OptionToggleChip {
                required property int modelData

                tone: panel.tone
                text: modelData
                selected: TextStyle.size === modelData
                onClicked: TextStyle.size = modelData
            }
        }
    }
    OptionGroupDivider {}
    Row {
        spacing: 8

        Icon { name: "font_download"; size: 16; height: 26; outlined: true; color: panel.tone }
        OptionLabel { maximumWidth: 110; text: TextStyle.font.name || Texts.translate("toolOptTextSystemFont") }
    }
    OptionLabel { maximumWidth: 180; font.italic: true; text: Texts.translate("toolOptTextClickToAdd") }
    OptionGroupDivider {}
    OptionColorButton {
        color: TextStyle.color
        text: Texts.translate("toolOptTextColor")
        onClicked: Layers.open("Tessellane.Editor/ColorSheet", {drawing: panel.drawing, title: text, current: TextStyle.paint},
                               picked => { if (picked) TextStyle.paint = picked })
    }
}
