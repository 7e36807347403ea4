import Tessellane.Components

// A BlockBox that can be pressed, whatever it shows: a button, a choice or a whole card.
PressableCard {
    id: pressable

    default property alias content: box.content
    property alias color: box.color
    property alias gradient: box.gradient
    property alias frameColor: box.frameColor
    property alias depth: box.depth
    property alias hasShadow: box.hasShadow
    // Of the veil that answers to the pointer.
    property alias inkColor: veil.color

    pressedScale: 1
    dims: false
    focusRadius: 0
    focusGap: 4
    hoverEnabled: true

    contentItem: BlockBox {
        id: box
        isDown: pressable.looksPressed && hasShadow

        StateLayer {
            id: veil
            anchors { fill: parent; margins: 2 }
            control: pressable
            pressed: pressable.looksPressed && !box.hasShadow
            color: BlockColors.ink
        }
    }
}
