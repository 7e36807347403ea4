import QtQuick
import QtQuick.Layouts
import Tessellane.Components

// A colour to set. Pressing it opens the sliders that mix it.
Column {
    id: row

    property alias text: button.text
    // 0xAARRGGBB
    property real argb: 0xFFFFFFFF
    property bool isOpen: false
    readonly property string hex: argb.toString(16).padStart(8, "0").toUpperCase()

    signal chosen(argb: real)

    function channel(index: int): int {
        return parseInt(hex.slice(2 * index, 2 * index + 2), 16)
    }
    function takeChannel(index: int, value: int) {
        const digits = value.toString(16).padStart(2, "0")
        chosen(parseInt(hex.slice(0, 2 * index) + digits + hex.slice(2 * index + 2), 16))
    }

    width: parent.width

    ChoiceRow {
        id: button
        width: parent.width
        horizontalPadding: 8
        verticalPadding: 6
        radius: 10
        Accessible.description: "#" + row.hex
        onClicked: row.isOpen = !row.isOpen

        contentItem: RowLayout {
            spacing: 12

            CheckerBackground {
                implicitWidth: 24
                implicitHeight: 24
                radius: 6
                cellSize: 6

                Surface {
                    anchors.fill: parent
                    radius: 6
                    color: "#" + row.hex
                    borderWidth: 1
                    borderColor: AppColors.border
                }
            }
            Label { Layout.fillWidth: true; text: button.text; elide: Text.ElideRight }
            Icon { name: row.isOpen ? "expand_less" : "expand_more"; size: 20; color: AppColors.textSecondary }
        }
    }
    Column {
        x: 8
        width: parent.width - 16
        visible: row.isOpen

        Repeater {
            model: [{index: 1, label: "colorRed", color: "#E5484D"}, {index: 2, label: "colorGreen", color: "#30A46C"},
                    {index: 3, label: "colorBlue", color: "#3E7BFA"}, {index: 0, label: "colorOpacity", color: "#8B8178"}]

            SliderRow {
                required property var modelData

                width: row.width - 16
                color: modelData.color
                to: 255
                text: Texts.translate(modelData.label)
                value: row.channel(modelData.index)
                onMoved: value => row.takeChannel(modelData.index, value)
            }
        }
        TextInputField {
            width: parent.width
            padding: 8
            size: 13
            label: "HEX"
            lengthLimit: 6
            filter: text => text.replace(/[^0-9a-f]/gi, "").toUpperCase()
            text: row.hex.slice(2)
            onTextEdited: if (length === 6) row.chosen(parseInt(row.hex.slice(0, 2) + text, 16))
        }
    }
}
