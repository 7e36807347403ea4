import QtQuick
import Tessellane.Components

// The colours of a title, which tell how rare it is.
QtObject {
    property string rarity

    readonly property color color: ({rare: "#3B82F6", epic: "#9333EA", legendary: "#F59E0B"})[rarity] ?? "#9E9E9E"
    // The same colour as far as letters in it can be read.
    readonly property color inkColor: {
        if (rarity === "rare")
            return Theme.shade("#1D5FC4", darkInkColor)
        if (rarity === "epic")
            return Theme.shade("#7E22CE", darkInkColor)
        return rarity === "legendary" ? AppColors.warning : AppColors.textSecondary
    }
    // For letters on a dark ground.
    readonly property color darkInkColor: ({rare: "#8DB8FB", epic: "#CFA2F8", legendary: "#F3B44E"})[rarity] ?? "#E4DDD6"
}
