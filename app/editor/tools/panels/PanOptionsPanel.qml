import QtQuick
import Tessellane.Canvas
import Tessellane.Components
import Tessellane.Editor

OptionPanel {
    id: panel

    required property Drawing drawing

    function askToClear() {
        const question = {
            title: Texts.translate("toolOptClearLayerTitle"),
            message: Texts.translate("toolOptClearLayerConfirm", {name: drawing.activeLayerName()}),
            confirmLabel: Texts.translate("toolOptClearLayer"),
            destructive: true
        }
        Layers.confirm(question, () => drawing.clearLayer())
    }

    OptionChoice {
        tone: "#90CAF9"
        setting: "panMode"
        model: [
            {value: "view", icon: "pan_tool_alt", label: "toolOptPanView"},
            {value: "move", icon: "open_with", label: "toolOptPanMove"}
        ]
    }
    OptionGroupDivider {}
    OptionIconButton {
        icon.name: "flip"
        text: Texts.translate("toolOptFlip")
        onClicked: panel.drawing.flipLayer(Qt.Horizontal)
    }
    OptionIconButton {
        icon.name: "rotate_right"
        text: Texts.translate("toolOptRotate90")
        onClicked: panel.drawing.rotateLayer()
    }
    OptionGroupDivider {}
    OptionIconButton {
        icon.name: "center_focus_strong"
        text: Texts.translate("toolOptResetOffset")
        onClicked: panel.drawing.resetLayerOffset()
    }
    OptionIconButton {
        icon.name: "delete_sweep"
        text: Texts.translate("toolOptClearLayer")
        onClicked: panel.askToClear()
    }
}
