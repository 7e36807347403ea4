import QtQuick
import Tessellane.Coloring
import Tessellane.Components

// The shapes in which the cells of a finished picture can be seen and saved.
Item {
    id: choice

    required property ColoringReplay replay
    readonly property var looks: ({
        square: {symbol: "square", text: "coloringShapeSquare"},
        hexagon: {symbol: "hexagon", text: "coloringShapeHexagon"},
        circle: {symbol: "circle", text: "coloringShapeCircle"},
        diamond: {symbol: "diamond", text: "coloringShapeDiamond"},
        leaf: {symbol: "eco", text: "coloringShapeLeaf"},
        snowflake: {symbol: "ac_unit", text: "coloringShapeSnowflake"},
        star: {symbol: "star", text: "coloringShapeStar"},
        drop: {symbol: "water_drop", text: "coloringShapeDrop"}
    })

    implicitHeight: flow.height

    Flow {
        id: flow

        readonly property int perRow: choice.width < 8 * (40 + spacing) ? 4 : 8

        anchors.horizontalCenter: parent.horizontalCenter
        width: perRow * (40 + spacing) - spacing
        spacing: 6

        Repeater {
            model: choice.replay.shapes

            IconButton {
                required property string modelData
                readonly property bool selected: modelData === choice.replay.shape

                radius: 10
                icon.name: choice.looks[modelData].symbol
                text: Texts.translate(choice.looks[modelData].text)
                color: selected ? ColoringLooks.done : AppColors.textSecondary
                fillColor: selected ? AppColors.tint(ColoringLooks.done) : AppColors.panelBackground
                Accessible.role: Accessible.RadioButton
                Accessible.checkable: true
                Accessible.checked: selected
                onClicked: choice.replay.shape = modelData
            }
        }
    }
}
