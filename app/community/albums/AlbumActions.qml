import QtQuick
import Tessellane.Components
import Tessellane.Community

// What its owner can do with an album: `AlbumActions { id: actions }`, `onClicked: actions.showMenu(album, this)`.
AlbumRemoval {
    id: actions

    // He is back from changing it, or maybe deleting it.
    signal returned()

    function sortWorks(album: var) { Router.push("albumWorks", {albumId: album.id}, undefined, () => returned()) }
    function addWorks(album: var) { Router.push("albumWorks", {albumId: album.id}, true, () => returned()) }

    function showMenu(album: var, button: Item) {
        Layers.open("Tessellane.Community/AlbumMenu", {album, parent: button}, choice => {
            if (choice === "sort")
                actions.sortWorks(album)
            else if (choice === "edit")
                Router.push("albumForm", {}, album, () => actions.returned())
            else if (choice === "remove")
                actions.remove(album)
        })
    }
}
