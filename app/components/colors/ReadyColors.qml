import QtQuick
import Tessellane.Components

// Colours to start from: the greys and eight hues, each in its own column from light to dark.
Grid {
    id: grid

    required property MixedColor mixed
    readonly property real side: Math.min(32, Math.floor((width - 8 * 6) / 9))

    flow: Grid.TopToBottom
    rows: 4
    columns: 9
    columnSpacing: (width - columns * side) / (columns - 1)
    rowSpacing: 8

    Repeater {
        model: [
            {textKey: "colorWhite", color: "#FFFFFF"}, {textKey: "colorGray", color: "#E0E0E0"},
            {textKey: "colorDarkGray", color: "#808080"}, {textKey: "colorBlack", color: "#000000"},
            {textKey: "colorLightRed", color: "#FFCCCC"}, {textKey: "colorMediumRed", color: "#FF6666"},
            {textKey: "colorRed", color: "#FF0000"}, {textKey: "colorDarkRed", color: "#CC0000"},
            {textKey: "colorLightOrange", color: "#FFDDAA"}, {textKey: "colorMediumOrange", color: "#FFAA44"},
            {textKey: "colorOrange", color: "#FF8800"}, {textKey: "colorDarkOrange", color: "#DD6600"},
            {textKey: "colorLightYellow", color: "#FFFFCC"}, {textKey: "colorMediumYellow", color: "#FFFF99"},
            {textKey: "colorYellow", color: "#FFFF00"}, {textKey: "colorDarkYellow", color: "#CCCC00"},
            {textKey: "colorLightGreen", color: "#CCFFCC"}, {textKey: "colorMediumGreen", color: "#66FF66"},
            {textKey: "colorGreen", color: "#00CC00"}, {textKey: "colorDarkGreen", color: "#008800"},
            {textKey: "colorLightCyan", color: "#CCFFFF"}, {textKey: "colorMediumCyan", color: "#66FFFF"},
            {textKey: "colorCyan", color: "#00FFFF"}, {textKey: "colorDarkCyan", color: "#00CCCC"},
            {textKey: "colorLightBlue", color: "#CCCCFF"}, {textKey: "colorMediumBlue", color: "#6666FF"},
            {textKey: "colorBlue", color: "#0000FF"}, {textKey: "colorDarkBlue", color: "#0000CC"},
            {textKey: "colorLightPurple", color: "#E6CCFF"}, {textKey: "colorMediumPurple", color: "#DD77FF"},
            {textKey: "colorPurple", color: "#CC00FF"}, {textKey: "colorDarkPurple", color: "#9900CC"},
            {textKey: "colorLightPink", color: "#FFCCFF"}, {textKey: "colorMediumPink", color: "#FF66FF"},
            {textKey: "colorMagenta", color: "#FF00FF"}, {textKey: "colorDarkPink", color: "#CC00CC"}
        ]

        ColorSwatchButton {
            id: swatch

            required property var modelData
            readonly property bool isChosen: Qt.colorEqual(grid.mixed.color, color)

            color: modelData.color
            padding: 0
            focusRadius: 0
            text: Texts.translate(modelData.textKey)
            Accessible.checkable: true
            Accessible.checked: isChosen
            onClicked: grid.mixed.take(color)

            contentItem: BlockBox {
                implicitWidth: grid.side
                implicitHeight: grid.side
                color: swatch.color
                frameWidth: swatch.isChosen ? 3 : 2
                hasShadow: swatch.isChosen

                Icon {
                    anchors.centerIn: parent
                    visible: swatch.isChosen
                    name: "check"
                    size: 16
                    color: Ink.on(swatch.color)
                }
            }
        }
    }
}
