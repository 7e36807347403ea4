import QtQuick
import Tessellane.Artwork
import Tessellane.Components

// Tells in a few words whether the user has the beads for a work, and leads to more about it.
Pressable {
    id: chip

    // Each an ArtworkColor.
    property alias colors: stock.colors
    property string title
    readonly property var look: {
        switch (stock.verdict) {
        case WorkStock.NoStock:
            return {icon: "inventory_2", tone: AppColors.textSecondary, text: Texts.translate("artworkStockNotReady")}
        case WorkStock.OtherBeads:
            return {icon: "swap_horiz", tone: AppColors.accentStrong, text: Texts.translate("assetsPaletteMismatch")}
        case WorkStock.Enough:
            return {icon: "check_circle", tone: AppColors.success, text: Texts.translate("artworkStockEnough")}
        case WorkStock.Unclear:
            return {icon: "inventory_2", tone: AppColors.warning, text: Texts.translate("artworkStockUnclear")}
        default:
            return {icon: "inventory_2", tone: AppColors.warning,
                    text: Texts.translate("artworkStockShortage",
                                          {colors: stock.missingColors.length, beads: stock.missing})}
        }
    }

    visible: stock.verdict !== WorkStock.NoColors
    enabled: stock.verdict !== WorkStock.Enough
    focusRadius: 18
    text: look.text
    onClicked: {
        if (stock.verdict === WorkStock.NoStock)
            Router.push("beadInventory")
        else
            Layers.open("Tessellane.Artwork/WorkStockSheet", {colors, work: title})
    }

    WorkStock { id: stock }

    contentItem: Surface {
        implicitWidth: content.width + 24
        implicitHeight: 32
        radius: 16
        color: AppColors.tint(chip.look.tone)
        borderWidth: 1
        borderColor: Qt.alpha(chip.look.tone, 0.35)

        Row {
            id: content
            anchors.centerIn: parent
            spacing: 6

            Icon {
                anchors.verticalCenter: parent.verticalCenter
                name: chip.look.icon
                size: 16
                color: chip.look.tone
            }
            Label {
                text: chip.text
                size: 12.5
                font.weight: 700
                color: chip.look.tone
            }
        }
    }
}
