import QtQuick
import QtQuick.Layouts
import Tessellane.Components
import Tessellane.Editor

// Lets the user make a colour, and answers with it. For a palette it also asks for a code, and answers {code, color}.
LayerDialog {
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

    function take() {
        closeWith(forPalette ? {code: code.trim() || nextCode, color: "#" + own.hex} : own.color)
    }
    function askCode() {
        Layers.open("Tessellane.Editor/PaletteCodeSheet", {code, palette, nextCode},
                    typed => { if (typed !== undefined) code = typed })
    }

    preferredWidth: 480
    contentSpacing: 12
    title: Texts.translate("editorCustomColor")
    defaultAction: confirmButton
    actions: [
        TextButton {
            text: Texts.translate("cancel")
            onClicked: dialog.close()
        },
        FilledButton {
            id: confirmButton
            enabled: !dialog.isKnown && !(dialog.needsNewCode && dialog.codeFault)
            icon.name: "check"
            text: Texts.translate("confirm")
            onClicked: dialog.take()
        }
    ]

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
    Column {
        id: numbers
        width: parent.width
        visible: dialog.showsNumbers
        spacing: 6

        Repeater {
            model: [
                {letter: "R", textKey: "colorRed", color: "#E5484D"},
                {letter: "G", textKey: "colorGreen", color: "#30A46C"},
                {letter: "B", textKey: "colorBlue", color: "#3E7BFA"},
                {letter: "A", textKey: "colorOpacity", color: "#8B8178"}
            ]

            ChannelRow {
                required property int index
                required property var modelData

                width: numbers.width
                visible: index < 3 || !dialog.forPalette // beads are never clear
                level: own.channels[index]
                letter: modelData.letter
                name: Texts.translate(modelData.textKey)
                color: modelData.color
                onMoved: level => own.setChannel(index, level)
            }
        }
        TextInputField {
            width: 140
            padding: 8
            size: 13
            label: "HEX"
            lengthLimit: 6
            filter: text => text.replace(/[^0-9a-f]/gi, "").toUpperCase()
            text: own.hex
            onTextEdited: if (length === 6) own.takeHex(text)
        }
    }
    PaletteCodeButton {
        width: parent.width
        visible: dialog.forPalette
        code: dialog.code
        nextCode: dialog.nextCode
        fault: dialog.codeFault
        onClicked: dialog.askCode()
    }
    Surface {
        width: parent.width
        height: warning.height + 20
        visible: dialog.isKnown
        radius: 8
        color: AppColors.warningSoft

        RowLayout {
            id: warning
            anchors { left: parent.left; right: parent.right; verticalCenter: parent.verticalCenter; margins: 12 }
            spacing: 8

            Icon { name: "warning"; size: 18; color: AppColors.warning }
            Label {
                Layout.fillWidth: true
                text: Texts.translate("editorPaletteThisColorAlreadyExists")
                size: 12
                font.weight: 700
                wrapMode: Text.Wrap
            }
        }
    }
    Label { text: Texts.translate("editorPresetColors"); size: 13; font.weight: 700 }
    ReadyColors { width: parent.width; mixed: own }
}
