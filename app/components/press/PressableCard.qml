import QtQuick
import Tessellane.Components

// A card that runs `onClicked`. Its contentItem shrinks a little and dims while pressed. In lists, Tab leads from one
// card to the next: the buttons on it have `focusPolicy: Qt.ClickFocus`, and the arrow keys lead to them.
Pressable {
    id: card

    property bool dims: true

    function buttonsIn(view: Item): var {
        const parts = Array.from(view.children).filter(child => child.visible)
        return [].concat(...parts.map(part => part.focusPolicy === Qt.ClickFocus ? part : buttonsIn(part)))
    }
    function goOn(event: var, way: int) {
        const places = [card, ...buttonsIn(card)]
        const present = places.findIndex(place => place.activeFocus)
        const next = present < 0 ? undefined : places[present + way]
        event.accepted = Boolean(next)
        next?.forceActiveFocus(Qt.TabFocusReason)
    }

    pressedScale: 0.98
    pressedOpacity: dims ? 0.9 : 1
    curve: Motion.standard
    Keys.onRightPressed: event => goOn(event, 1)
    Keys.onLeftPressed: event => goOn(event, -1)
}
