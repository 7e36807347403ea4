import QtQuick
import Tessellane.Components

// Moves a guideline of the editor. It tells which one that is while somebody uses it.
LineHandle {
    id: handle

    required property var line // a Guideline
    // It has two handles, at both edges of the free area.
    required property bool isAtEnd
    readonly property bool isInUse: isDragged || hovered || visualFocus

    isVertical: line.isVertical
    position: line.position
    x: (isVertical ? place : isAtEnd ? free.right : free.left) - width / 2
    y: (!isVertical ? place : isAtEnd ? free.bottom : free.top) - height / 2
    text: Texts.translate(isVertical ? "editorGuidelineColumn" : "editorGuidelineRow", {position})
    focusRadius: 6
    hoverEnabled: true
    onIsInUseChanged: if (isInUse) telling.restart()
    onPositionChanged: if (isInUse) telling.restart()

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
    HintBubble {
        readonly property real beside: handle.isAtEnd ? -1 : 1

        x: (handle.width - width) / 2 + (handle.isVertical ? 0 : beside * (handle.width + width + 8) / 2)
        y: (handle.height - height) / 2 + (handle.isVertical ? beside * (handle.height + height + 8) / 2 : 0)
        width: name.implicitWidth + 16
        height: name.implicitHeight + 8
        visible: handle.isDragged || telling.running

        Label {
            id: name
            anchors.centerIn: parent
            text: `${Texts.translate("editorManageGuidelines")}: ${handle.text}`
            size: 12
            font.weight: 500
            color: "white"
        }
    }
    Timer { id: telling; interval: 1400 }
}
