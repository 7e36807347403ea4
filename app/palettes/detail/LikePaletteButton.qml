import QtQuick
import Tessellane.Api
import Tessellane.Components

// Tells how many people like a palette, and lets the user join them.
OutlinedButton {
    id: button

    required property var palette

    implicitHeight: 48
    icon.name: palette.isLiked ? "favorite" : "favorite_border"
    color: Theme.shade("#CC2B2B", "#FF8787")
    text: palette.likeCount
    textWeight: 700
    Accessible.name: Texts.translate("paletteLike")
    Accessible.description: palette.likeCount
    Accessible.checkable: true
    Accessible.checked: palette.isLiked
    onClicked: SharedPalettes.like(palette)
}
