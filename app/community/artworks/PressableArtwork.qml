import QtQuick
import Tessellane.Components
import Tessellane.Community

// What stands for a published work. It opens the page of the work, and its menu. Tab leads from one to the next; the
// buttons on it have `focusPolicy: Qt.ClickFocus`, as the arrow keys lead to them.
PressableCard {
    id: card

    required property var artwork

    function goOn(event: var, way: int) {
        const places = [card, ...Array.from(children).filter(child => child instanceof BareButton && child.visible)]
        const next = places[places.findIndex(place => place.activeFocus) + way]
        event.accepted = Boolean(next)
        next?.forceActiveFocus(Qt.TabFocusReason)
    }
    function showMenu() { Layers.open("Tessellane.Community/ArtworkActionSheet", {artwork}) }

    text: artwork.title.trim() || "—"
    Accessible.description: ArtworkLooks.sizeText(artwork)
    Keys.onMenuPressed: showMenu()
    Keys.onRightPressed: event => goOn(event, 1)
    Keys.onLeftPressed: event => goOn(event, -1)
    onPressAndHold: showMenu()
    onClicked: Router.push("artworkDetail", {artworkId: artwork.id}, artwork)

    TapHandler { acceptedButtons: Qt.RightButton; onTapped: card.showMenu() }
}
