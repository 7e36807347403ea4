import QtQuick
import Tessellane.Canvas
import Tessellane.Components
import Tessellane.Editor

// A chip for each value that something in Tools.settings can have: {value, icon, label}, where the label is the key of
// a text. Numbers need neither.
Repeater {
    id: choice

    required property string setting

    OptionToggleChip {
        required property var modelData

        icon.name: modelData.icon ?? ""
        text: modelData.label ? Texts.translate(modelData.label) : modelData
        selected: Tools.settings[choice.setting] === (modelData.value ?? modelData)
        onClicked: Tools.change({[choice.setting]: modelData.value ?? modelData})
    }
}
