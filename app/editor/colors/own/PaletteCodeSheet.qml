import QtQuick
import Tessellane.Components
import Tessellane.Editor

// Asks for the code of an own colour, with keys for those who have no keyboard. Answers with it.
BottomSheet {
    id: sheet

    required property string code
    // What must not be there twice, each {code, color}.
    required property var palette
    // What the colour gets without a code.
    required property string nextCode
    readonly property bool isFull: field.length >= 3

    function write(code: string) {
        field.text = PaletteCodes.normalized(code)
        field.forceActiveFocus()
    }

    maximumWidth: 520
    maximumShare: 1
    hasCloseButton: true
    title: Texts.translate("editorEditColorOrCode")
    onOpened: {
        field.forceActiveFocus()
        field.selectAll()
    }

    Column {
        width: parent.width
        spacing: 12

        TextInputField {
            id: field
            width: parent.width
            padding: 10
            label: Texts.translate("editorPaletteCodeLabel")
            placeholderText: Texts.translate("editorPaletteCodeAutoHint", {code: sheet.nextCode})
            font { weight: 800; letterSpacing: 1.2 }
            lengthLimit: 3
            filter: text => PaletteCodes.normalized(text)
            text: sheet.code.toUpperCase()
            errorText: {
                const fault = PaletteCodes.faultOf(text, sheet.palette)
                return fault && Texts.translate(fault)
            }
            onAccepted: sheet.closeWith(text)
            trailing: [
                IconButton {
                    enabled: field.length > 0
                    iconSize: 18
                    icon.name: "backspace"
                    text: Texts.translate("editorBackspace")
                    onClicked: sheet.write(field.text.slice(0, -1))
                },
                IconButton {
                    enabled: field.length > 0
                    iconSize: 18
                    icon.name: "close"
                    text: Texts.translate("editorClearCode")
                    onClicked: sheet.write("")
                }
            ]
        }
        Label {
            width: parent.width
            visible: field.errorText === ""
            text: Texts.translate("editorPaletteCodeAlnumHint")
            size: 12
            color: AppColors.textSecondary
            wrapMode: Text.Wrap
        }
        Flow {
            width: parent.width
            spacing: 6

            Repeater {
                model: ["A01", "B12", "C07", "D88", "E20", "F66"]

                OptionChip {
                    required property string modelData

                    scheme: AppColors
                    text: modelData
                    onClicked: sheet.write(text)
                }
            }
            OptionChip {
                scheme: AppColors
                icon.name: "shuffle"
                text: Texts.translate("editorCodeRandomName")
                onClicked: sheet.write(PaletteCodes.random())
            }
        }
        Grid {
            id: letters
            readonly property real keyWidth: Math.floor((width - 7 * spacing) / 8)

            width: parent.width
            columns: 8
            spacing: 4

            Repeater {
                model: [..."ABCDEFGHIJKLMNOPQRSTUVWXYZ"]

                KeypadKey {
                    required property string modelData

                    width: letters.keyWidth
                    height: 36
                    special: false
                    enabled: !sheet.isFull
                    opacity: enabled ? 1 : 0.4
                    text: modelData
                    onClicked: sheet.write(field.text + text)
                }
            }
        }
        Grid {
            id: digits
            readonly property real keyWidth: Math.floor((width - 5 * spacing) / 6)

            width: parent.width
            columns: 6
            spacing: 4

            Repeater {
                model: [..."0123456789", "⌫"]

                KeypadKey {
                    required property string modelData

                    width: digits.keyWidth
                    height: 36
                    enabled: special ? field.length > 0 : !sheet.isFull
                    opacity: enabled ? 1 : 0.4
                    text: modelData
                    onClicked: sheet.write(special ? field.text.slice(0, -1) : field.text + text)
                }
            }
            FilledButton {
                width: digits.keyWidth
                height: 36
                horizontalPadding: 4
                textSize: 12
                text: Texts.translate("confirm")
                onClicked: sheet.closeWith(field.text)
            }
        }
    }
}
