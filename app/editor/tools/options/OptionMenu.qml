import QtQuick
import Tessellane.Canvas
import Tessellane.Components
import Tessellane.Editor

// Shows the value of something in Tools.settings and opens a menu of all that it can have: {value, icon, label}, where
// the label is the key of a text.
OptionMenuChip {
    id: chip

    required property string setting
    required property var choices
    readonly property string current: Tools.settings[setting]

    text: Texts.translate(choices.find(choice => choice.value === current).label)
    onClicked: {
        const entries = choices.map(({value, icon, label}) => (
            {value, icon, label: Texts.translate(label), checked: value === current, tone}))
        Layers.open("Tessellane.Components/PopupMenu", {parent: chip, above: true, scheme, entries},
                    value => { if (value) Tools.change({[setting]: value}) })
    }
}
