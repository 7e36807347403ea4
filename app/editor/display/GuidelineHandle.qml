import QtQuick
import Tessellane.Components
import Tessellane.Editor

// Moves a guideline, by dragging or with the arrow keys.
BareButton {
    id: handle

    // A Guideline, and where it lies in the view.
    required property var line
    required property real place
    required property real cellSide
    // The part of the view at whose edges the handles are, and at which of the two edges this one is.
    required property rect free
    required property bool isAtEnd
    readonly property bool isVertical: line.isVertical

    signal moved(int position)

    function moveBy(cells: int, mayMove: bool) {
        if (mayMove)
            moved(line.position + cells)
    }

    x: (isVertical ? place : isAtEnd ? free.right : free.left) - width / 2
    y: (!isVertical ? place : isAtEnd ? free.bottom : free.top) - height / 2
    // Also while it is dragged below a panel.
    visible: grip.pressed || (isVertical ? place >= free.left && place <= free.right
                                         : place >= free.top && place <= free.bottom)
    text: Texts.translate(isVertical ? "editorGuidelineColumn" : "editorGuidelineRow", {position: line.position})
    focusRadius: 6
    hoverEnabled: true
    Keys.onLeftPressed: moveBy(-1, isVertical)
    Keys.onRightPressed: moveBy(1, isVertical)
    Keys.onUpPressed: moveBy(-1, !isVertical)
    Keys.onDownPressed: moveBy(1, !isVertical)

    contentItem: Rectangle {
        implicitWidth: 18
        implicitHeight: 18
        radius: 3
        color: handle.line.color
        border { width: 1.5; color: "white" }

        Icon {
            anchors.centerIn: parent
            name: "drag_indicator"
            size: 11
            color: "white"
            style: Text.Outline
            styleColor: "#66000000"
        }
    }

    // Tells the place while it changes, so it is no Hint.
    Surface {
        readonly property real beside: handle.isAtEnd ? -1 : 1

        x: (handle.width - width) / 2 + (handle.isVertical ? 0 : beside * (handle.width + width + 8) / 2)
        y: (handle.height - height) / 2 + (handle.isVertical ? beside * (handle.height + height + 8) / 2 : 0)
        width: name.implicitWidth + 16
        height: name.implicitHeight + 8
        visible: grip.pressed || handle.hovered || handle.visualFocus
        radius: 4
        color: AppColors.cardBackground

        Label {
            id: name
            anchors.centerIn: parent
            text: handle.text
            size: 12
            color: AppColors.textPrimary
        }
    }

    MouseArea {
        id: grip

        property real grabbedAt: 0
        property int positionBefore: 0

        function along(mouse: var): real {
            const position = mapToItem(handle.parent, mouse.x, mouse.y)
            return handle.isVertical ? position.x : position.y
        }

        anchors.fill: parent
        preventStealing: true
        cursorShape: handle.isVertical ? Qt.SplitHCursor : Qt.SplitVCursor

        onPressed: mouse => {
            grabbedAt = along(mouse)
            positionBefore = handle.line.position
        }
        onPositionChanged: mouse => {
            handle.moved(positionBefore + Math.round((along(mouse) - grabbedAt) / handle.cellSide))
        }
    }
}
