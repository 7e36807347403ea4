import QtQuick
import Tessellane.Canvas
import Tessellane.Components
import Tessellane.Editor

// The size of the pen and how it draws, in as little room as possible.
Row {
    id: bar

    spacing: 6

    OptionChip {
        icon.name: "edit"
        endIcon: "arrow_drop_up"
        text: Tools.settings.penSize
        Accessible.name: Texts.translate("toolOptBrushPen") + " " + text
        Accessible.role: Accessible.ComboBox
        onClicked: {
            const sizes = Array.from({length: 10}, (_, index) => index + 1)
            const entries = sizes.map(size => ({
                value: size, stroke: Qt.size(Math.min(4 * size + 8, 48), Math.min(size, 8)),
                label: `${size} × ${size}`, checked: size === Tools.settings.penSize
            }))
            Layers.open("Tessellane.Components/PopupMenu", {parent: this, above: true, scheme, entries},
                        size => { if (size) Tools.change({penSize: size}) })
        }
    }
    Repeater {
        model: [
            {mode: "continuous", icon: "gesture", label: "toolOptPenContinuous"},
            {mode: "single", icon: "touch_app", label: "toolOptPenSingle"}
        ]

        OptionIconButton {
            required property var modelData
            readonly property bool isChosen: Tools.settings.penMode === modelData.mode

            implicitWidth: 32
            color: isChosen ? scheme.accent : scheme.textSecondary
            fillColor: isChosen ? scheme.accentSoft : scheme.panelBackground
            frameColor: isChosen ? scheme.accent : "transparent"
            icon.name: modelData.icon
            text: Texts.translate(modelData.label)
            Accessible.role: Accessible.RadioButton
            Accessible.checkable: true
            Accessible.checked: isChosen
            onClicked: Tools.change({penMode: modelData.mode})
        }
    }
}
