pragma Singleton
import QtQuick
import Tessellane.Components

// How the console speaks of titles, and in which colours.
QtObject {
    readonly property var typeKeys: ["titleTypeLevel", "titleTypeAchievement", "titleTypeEventLimited"]
    readonly property var rarityKeys: ["rarityCommon", "rarityRare", "rarityEpic", "rarityLegendary"]
    readonly property color typeTone: Theme.shade("#546E7A", "#A9BDC7")
    readonly property color limitTone: Theme.shade("#C24E00", "#FFA066")

    function titleTypeLabel(type: int): string {
        return Texts.translate(typeKeys[type - 1] ?? "commonUnknown")
    }
    function titleRarityLabel(rarity: int): string {
        return Texts.translate(rarityKeys[rarity - 1] ?? "commonUnknown")
    }
    function rarityTone(rarity: int): color {
        return [Theme.shade("#1769C4", "#64B5F6"), Theme.shade("#9C27B0", "#DB8BE8"),
                Theme.shade("#9C5C00", "#FFB74D")][rarity - 2] ?? AppColors.textSecondary
    }
    // For a CodeChoice.
    function codes(keys: var): var {
        return keys.map((key, index) => ({value: index + 1, label: Texts.translate(key)}))
    }
}
