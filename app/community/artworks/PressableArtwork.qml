import QtQuick
import Tessellane.Components
import Tessellane.Community

// What stands for a published work. It opens the page of the work, and its menu.
PressableCard {
    id: card

    required property var artwork

    function showMenu(place = {parent: card}) {
        Layers.open("Tessellane.Community/ArtworkActionSheet", Object.assign({artwork}, place))
    }

    text: artwork.title.trim() || "—"
    Accessible.description: ArtworkLooks.sizeText(artwork)
    Keys.onMenuPressed: showMenu()
    onPressAndHold: showMenu()
    onClicked: Router.push("artworkDetail", {artworkId: artwork.id}, artwork)

    TapHandler {
        acceptedButtons: Qt.RightButton
        onTapped: point => card.showMenu({parent: card, x: point.position.x, y: point.position.y})
    }
}
