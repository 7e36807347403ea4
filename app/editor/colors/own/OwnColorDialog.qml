import QtQuick
import Tessellane.Components
import Tessellane.Editor

// Lets the user make a colour, and answers with it. For a palette it also asks for a code, and answers {code, color}.
InputDialog {
    id: dialog

    property color initial: "black"
    property bool forPalette: false
    // What the palette has already, each {code, color}.
    property var palette: []
    property string code
    // Cells of a pattern name their colours by these, so none may be there twice.
    property bool needsNewCode: false

    property bool showsNumbers: false
    readonly property bool isKnown: forPalette && palette.some(entry => Qt.colorEqual(entry.color, own.color))
    readonly property string codeFault: forPalette ? PaletteCodes.faultOf(code, palette) : ""
    readonly property string nextCode: PaletteCodes.nextFree(palette)

    function askCode() {
        Layers.open("Tessellane.Editor/PaletteCodeSheet", {code, palette, nextCode},
                    typed => { if (typed !== undefined) code = typed })
    }

    preferredWidth: 480
    contentSpacing: 12
    title: Texts.translate("editorCustomColor")
    confirmIcon: "check"
    canConfirm: !isKnown && !(needsNewCode && codeFault)
    onConfirmed: closeWith(forPalette ? {code: code.trim() || nextCode, color: "#" + own.hex} : own.color)

    MixedColor {
        id: own
        color: dialog.forPalette && dialog.initial.a === 0 ? Qt.alpha(dialog.initial, 1) : dialog.initial
    }

    ColorField {
        width: parent.width
        implicitHeight: Math.max(100, Math.min(200, dialog.windowHeight * 0.28))
        mixed: own
    }
    HueSlider { width: parent.width; mixed: own }
    OwnColorSummary {
        width: parent.width
        mixed: own
        before: dialog.initial
        isOpen: dialog.showsNumbers
        onClicked: dialog.showsNumbers = !dialog.showsNumbers
    }
    ColorNumbers {
        width: parent.width
        visible: dialog.showsNumbers
        mixed: own
        hasAlpha: !dialog.forPalette // beads are never clear
    }
    PaletteCodeButton {
        width: parent.width
        visible: dialog.forPalette
        code: dialog.code
        nextCode: dialog.nextCode
        fault: dialog.codeFault
        onClicked: dialog.askCode()
    }
    Notice {
        width: parent.width
        visible: dialog.isKnown
        symbol: "warning"
        tone: AppColors.warning
        text: Texts.translate("editorPaletteThisColorAlreadyExists")
    }
    Label { text: Texts.translate("editorPresetColors"); size: 13; font.weight: 700 }
    ReadyColors { width: parent.width; mixed: own }
}
