import QtQuick
import Tessellane.Canvas
import Tessellane.Components
import Tessellane.Editor

// A chip for each value that something in Tools.settings can have: {value, icon, label}, where the label is the key of
// a text, and a tone if it has one of its own. Numbers need none of this.
OptionGroup {
    id: choice

    required property string setting
    property alias model: chips.model
    property color tone: WorkspaceColors.accent

    Repeater {
        id: chips

        OptionToggleChip {
            required property var modelData

            tone: modelData.tone ?? choice.tone
            icon.name: modelData.icon ?? ""
            text: modelData.label ? Texts.translate(modelData.label) : modelData
            selected: Tools.settings[choice.setting] === (modelData.value ?? modelData)
            onClicked: Tools.change({[choice.setting]: modelData.value ?? modelData})
        }
    }
}
