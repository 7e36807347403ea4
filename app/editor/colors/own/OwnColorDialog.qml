import QtQuick
import Tessellane.Components
import Tessellane.Editor

// Lets the user add a colour to a palette. Answers with it, as {code, color}.
ColorDialog {
    id: dialog

    // What the palette has already, each {code, color}.
    property var palette: []
    property string code

    readonly property bool isKnown: palette.some(entry => Qt.colorEqual(entry.color, mixed.color))
    // Cells of a pattern name their colours by these, so none may be there twice.
    readonly property string codeFault: PaletteCodes.faultOf(code, palette)
    readonly property string nextCode: PaletteCodes.nextFree(palette)

    function askCode() {
        Layers.open("Tessellane.Editor/PaletteCodeSheet", {code, palette, nextCode},
                    typed => { if (typed !== undefined) code = typed })
    }

    hasAlpha: false
    canConfirm: !isKnown && !codeFault
    result: ({code: code.trim() || nextCode, color: "#" + mixed.hex})

    details: [
        PaletteCodeButton {
            width: parent.width
            code: dialog.code
            nextCode: dialog.nextCode
            fault: dialog.codeFault
            onClicked: dialog.askCode()
        },
        BlockBanner {
            width: parent.width
            visible: dialog.isKnown
            color: BlockColors.yellow
            symbol: "warning"
            text: Texts.translate("editorPaletteThisColorAlreadyExists")
        }
    ]
}
