import QtQuick
import Tessellane.Components

// Moves a guide of the board, by dragging or with the arrow keys.
BareButton {
    id: handle

    // {isVertical, index, value, color}
    property var guide
    required property real cellSide
    required property point origin
    // How far it reaches into the board from its edge.
    required property real depth
    required property size board
    readonly property bool isVertical: guide.isVertical
    readonly property real place: (isVertical ? origin.x : origin.y) + guide.value * cellSide

    signal moved(value: real)

    function moveTo(value: real) {
        moved(Math.max(0, Math.min(value, isVertical ? board.width : board.height)))
    }

    x: isVertical ? place - width / 2 : 0
    y: isVertical ? 0 : place - height / 2
    width: isVertical ? 24 : depth
    height: isVertical ? depth : 24
    text: Texts.translate(isVertical ? "beadViewerVerticalGuideRow" : "beadViewerHorizontalGuideRow",
                          {value: Math.round(guide.value)})
    focusRadius: 8
    focusPolicy: Qt.TabFocus
    Keys.onPressed: event => {
        const steps = isVertical ? [Qt.Key_Left, Qt.Key_Right] : [Qt.Key_Up, Qt.Key_Down]
        event.accepted = steps.includes(event.key)
        if (event.accepted)
            moveTo(guide.value + (event.key === steps[0] ? -1 : 1))
    }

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
            text: Math.round(handle.guide.value)
            size: 11
            font.weight: 700
            color: Ink.on(handle.guide.color)
        }
    }

    MouseArea {
        property real grabbedAt: 0
        property real valueBefore: 0

        function along(mouse: var): real {
            const position = mapToItem(handle.parent, mouse.x, mouse.y)
            return handle.isVertical ? position.x : position.y
        }

        anchors.fill: parent
        preventStealing: true
        cursorShape: handle.isVertical ? Qt.SplitHCursor : Qt.SplitVCursor
        onPressed: mouse => {
            grabbedAt = along(mouse)
            valueBefore = handle.guide.value
        }
        onPositionChanged: mouse => handle.moveTo(valueBefore + (along(mouse) - grabbedAt) / handle.cellSide)
    }
}
