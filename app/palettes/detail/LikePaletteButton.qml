import QtQuick
import Tessellane.Account
import Tessellane.Api
import Tessellane.Components
import Tessellane.Palettes

// Tells how many people like a palette, and lets the user join them.
OutlinedButton {
    id: button

    required property var palette

    implicitHeight: 48
    icon.name: palette.isLiked ? "favorite" : "favorite_border"
    color: Theme.shade("#D93A3A", "#FF8787")
    text: palette.likeCount
    textWeight: 700
    enabled: !like.liking.running
    Accessible.name: Texts.translate("paletteLike")
    Accessible.description: palette.likeCount
    Accessible.checkable: true
    Accessible.checked: palette.isLiked
    // Whoever signs in only now may have liked it before, and would take that back.
    onClicked: Auth.state.user ? like.turn(palette) : LoginPrompt.ask(Texts.translate("loginPromptMessage"), null)

    PaletteLiking { id: like }
}
