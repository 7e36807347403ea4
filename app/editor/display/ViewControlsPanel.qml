import QtQuick
import Tessellane.Canvas
import Tessellane.Components
import Tessellane.Editor

// What helps to look at the canvas, in place of the options of a tool.
OptionPanel {
    id: panel

    required property Drawing drawing
    readonly property var reference: ReferenceImageStore.state

    signal guidelinesWanted()

    component Toggle: OptionToggleChip {
        Accessible.role: Accessible.CheckBox
    }
    component DisplayToggle: Toggle {
        required property string setting

        selected: CanvasDisplay.settings[setting]
        onClicked: CanvasDisplay.toggle(setting)
    }
    component MirrorToggle: Toggle {
        required property string direction

        selected: [direction, "both"].includes(Tools.settings.symmetryMode)
        onClicked: Tools.toggleSymmetry(direction)
    }

    OptionGroup {
        OptionChip {
            icon.name: "tune"
            text: Texts.translate("editorManageGuidelines")
            onClicked: panel.guidelinesWanted()
        }
        Repeater {
            model: ColorTools.entries

            OptionChip {
                required property var modelData

                icon.name: modelData.icon
                text: modelData.label
                onClicked: ColorTools[modelData.value](panel.drawing)
            }
        }
        OptionChip {
            icon.name: "add_photo_alternate"
            text: Texts.translate(panel.reference.image ? "refImageReplaceImage" : "editorAddReferenceImage")
            onClicked: ReferenceImageStore.addReferenceImage(panel.drawing)
        }
        OptionChip {
            visible: panel.reference.image !== undefined
            icon.name: panel.reference.visible ? "visibility" : "visibility_off"
            text: Texts.translate(panel.reference.visible ? "editorHideRefImages" : "editorShowRefImages")
            onClicked: ReferenceImageStore.change({visible: !panel.reference.visible})
        }
        OptionChip {
            icon.name: "flip"
            text: Texts.translate("editorMirrorFlip")
            endIcon: "arrow_drop_down"
            Accessible.role: Accessible.ButtonMenu
            onClicked: MirrorMenu.open(this, panel.drawing)
        }
    }
    OptionGroupDivider {}
    OptionGroup {
        DisplayToggle { setting: "showCanvasInfo"; icon.name: "info"; text: Texts.translate("editorCanvasInfo") }
        DisplayToggle { setting: "showRuler"; icon.name: "straighten"; text: Texts.translate("editorShowRuler") }
        DisplayToggle {
            setting: "showCenterLines"
            icon.name: "add"
            text: Texts.translate(selected ? "editorHideCenterLines" : "editorShowCenterLines")
            Accessible.role: Accessible.Button // its text tells what is on
            Accessible.checkable: false
        }
        MirrorToggle {
            direction: "horizontal"
            icon.name: "swap_horiz"
            text: Texts.translate("editorEnableYSymmetry")
        }
        MirrorToggle { direction: "vertical"; icon.name: "swap_vert"; text: Texts.translate("editorEnableXSymmetry") }
    }
}
