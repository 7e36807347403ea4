import QtQuick
import Tessellane.Components

// What one has to know to read the figures.
Column {
    id: notices

    // A Requirement.
    required property var requirement
    readonly property bool hasNoStock: requirement.brands.every(brand => !brand.hasStock)

    signal stockWanted()

    spacing: 6

    component Line: Notice {
        width: notices.width
        Accessible.role: Accessible.StaticText
    }

    Line {
        visible: notices.hasNoStock
        tone: AppColors.warning
        symbol: "inventory_2"
        text: Texts.translate("beadRequirementWarehouseEmpty")
        endRoom: goThere.width + 12

        TextButton {
            id: goThere
            anchors { right: parent.right; rightMargin: 6; verticalCenter: parent.verticalCenter }
            text: Texts.translate("beadRequirementGoWarehouse")
            color: AppColors.warning
            onClicked: notices.stockWanted()
        }
    }
    Line {
        visible: !notices.hasNoStock && notices.requirement.totals.hasUnknownStock
        tone: AppColors.textSecondary
        symbol: "help_outline"
        text: Texts.translate("beadRequirementUnknownStock")
    }
    Line {
        visible: notices.requirement.brands.length > 1
        tone: AppColors.accentStrong
        symbol: "layers"
        text: Texts.translate("beadRequirementMixedBrands")
    }
    Line {
        visible: notices.requirement.totals.hasFreeColors
        tone: AppColors.accent
        symbol: "palette"
        text: Texts.translate("beadRequirementNonPaletteHint")
    }
}
