import Tessellane.Account
import Tessellane.Components

// Shows beside the name of a user which title he wears.
Badge {
    property var title
    // On a picture or another dark ground.
    property bool onCover: false

    RarityTone { id: rarity; rarity: title?.rarity ?? "" }
    visible: Boolean(title?.titleName)
    text: title?.titleName ?? ""
    tone: rarity.color
    inkColor: onCover ? rarity.darkInkColor : rarity.inkColor
    color: onCover ? "#73000000" : AppColors.tint(tone)
}
