import QtQuick
import Tessellane.Components

// The numbers that make up a colour, and its digits.
Column {
    id: numbers

    required property MixedColor mixed
    property bool hasAlpha: true

    spacing: 6

    Repeater {
        model: [
            {letter: "R", textKey: "colorRed", color: "#FF1744"},
            {letter: "G", textKey: "colorGreen", color: "#2E7D32"},
            {letter: "B", textKey: "colorBlue", color: "#1565C0"},
            {letter: "A", textKey: "colorOpacity", color: "#616161"}
        ]

        ChannelRow {
            required property int index
            required property var modelData

            width: numbers.width
            visible: index < 3 || numbers.hasAlpha
            level: numbers.mixed.channels[index]
            letter: modelData.letter
            name: Texts.translate(modelData.textKey)
            color: modelData.color
            onMoved: level => numbers.mixed.setChannel(index, level)
        }
    }
    TextInputField {
        width: 140
        padding: 8
        size: 13
        label: "HEX"
        lengthLimit: 6
        filter: text => text.replace(/[^0-9a-f]/gi, "").toUpperCase()
        text: numbers.mixed.hex
        onTextEdited: numbers.mixed.takeHex(text)
    }
}
