import Tessellane.Account

// Shows beside the name of a user which title he wears.
Badge {
    property var title

    RarityTone { id: rarity; rarity: title?.rarity ?? "" }
    visible: Boolean(title?.titleName)
    text: title?.titleName ?? ""
    tone: rarity.color
    inkColor: rarity.inkColor
}
