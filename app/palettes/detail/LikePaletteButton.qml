import QtQuick
import Tessellane.Components
import Tessellane.Palettes

// Tells how many people like a palette, and lets the user join them.
OutlinedButton {
    id: button

    required property var palette
    // Outlives the button, which goes while somebody signs in.
    required property PaletteLiking like

    implicitHeight: 48
    icon.name: palette.isLiked ? "favorite" : "favorite_border"
    color: Theme.shade("#CC2B2B", "#FF8787")
    text: palette.likeCount
    textWeight: 700
    enabled: !like.liking.running
    Accessible.name: Texts.translate("paletteLike")
    Accessible.description: palette.likeCount
    Accessible.checkable: true
    Accessible.checked: palette.isLiked
    onClicked: like.turn(palette)
}
