import QtQuick
import Tessellane.Components

// Moves a guide of the bead viewer. It hangs from the edge of the board and tells the place of the guide.
LineHandle {
    id: handle

    // {isVertical, index, value, color}
    property var guide
    required property point origin
    // How far it reaches into the board from its edge.
    required property real depth

    isVertical: guide.isVertical
    position: guide.value
    place: (isVertical ? origin.x : origin.y) + position * cellSide
    x: isVertical ? place - width / 2 : 0
    y: isVertical ? 0 : place - height / 2
    width: isVertical ? 24 : depth
    height: isVertical ? depth : 24
    text: Texts.translate(isVertical ? "beadViewerVerticalGuideRow" : "beadViewerHorizontalGuideRow",
                          {value: Math.round(position)})
    focusRadius: 8
    focusPolicy: Qt.TabFocus

    contentItem: Surface {
        readonly property real corner: 8

        color: handle.guide.color
        bottomRightRadius: corner
        bottomLeftRadius: handle.isVertical ? corner : 0
        topRightRadius: handle.isVertical ? 0 : corner
        shadows: Shadow { color: "#40000000"; y: 1; blur: 3 }

        Icon {
            anchors.centerIn: parent
            name: "drag_indicator"
            size: 16
            color: "white"
            style: Text.Outline
            styleColor: "#66000000"
        }
    }
    Surface {
        x: handle.isVertical ? (handle.width - width) / 2 : handle.width + 4
        y: handle.isVertical ? handle.height + 4 : (handle.height - height) / 2
        width: number.implicitWidth + 12
        height: 18
        radius: 9
        color: handle.guide.color
        shadows: Shadow { color: "#40000000"; y: 1; blur: 3 }

        Label {
            id: number
            anchors.centerIn: parent
            text: Math.round(handle.position)
            size: 11
            font.weight: 700
            color: Ink.on(handle.guide.color)
        }
    }
}
