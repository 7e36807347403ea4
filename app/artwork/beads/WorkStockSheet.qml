import QtQuick
import QtQuick.Layouts
import Tessellane.Artwork
import Tessellane.Components

// Which beads the user lacks for a work, and the way to buy them.
BottomSheet {
    id: sheet

    // Each an ArtworkColor.
    property alias colors: stock.colors
    property string work
    readonly property bool isComplete: stock.missing === 0
    readonly property color tone: isComplete ? AppColors.success : AppColors.warning

    title: Texts.translate("artworkStockSheetTitle")
    subtitle: [stock.brandName, work].filter(text => text !== "").join(" · ")
    hasCloseButton: true
    maximumShare: 0.78

    WorkStock { id: stock }

    header: Column {
        Layout.fillWidth: true
        spacing: 10

        Flow {
            width: parent.width
            spacing: 6

            ToneLabel {
                text: Texts.translate("beadRequirementRequired", {count: stock.required})
                tone: AppColors.textPrimary
            }
            ToneLabel {
                text: Texts.translate("artworkStockCoveredBeads", {count: stock.required - stock.missing})
                tone: AppColors.success
            }
            ToneLabel {
                text: Texts.translate("beadRequirementGap", {count: stock.missing})
                tone: sheet.isComplete ? AppColors.textSecondary : AppColors.warning
            }
        }
        Rectangle {
            width: parent.width
            height: 5
            radius: 2.5
            color: AppColors.panelBackground

            Rectangle {
                width: parent.width * (1 - stock.missing / Math.max(1, stock.required))
                height: parent.height
                radius: parent.radius
                color: sheet.tone
            }
        }
        Notice {
            width: parent.width
            visible: stock.foreignColors > 0
            tone: AppColors.accentStrong
            symbol: "swap_horiz"
            text: Texts.translate("artworkStockOtherBeads", {count: stock.foreignColors})
        }
        Notice {
            width: parent.width
            visible: sheet.isComplete
            tone: AppColors.success
            symbol: "check_circle"
            text: Texts.translate("beadRequirementAllEnough")
        }
    }
    Repeater {
        model: stock.missingColors

        RowLayout {
            id: row

            required property var modelData

            width: parent?.width ?? 0
            height: Math.max(44, implicitHeight)
            spacing: 12

            Swatch { size: 22; color: row.modelData.color }
            ColumnLayout {
                spacing: 0

                Label {
                    Layout.fillWidth: true
                    text: row.modelData.code
                    font.weight: 700
                    elide: Text.ElideRight
                }
                Label {
                    Layout.fillWidth: true
                    text: Texts.translate("beadRequirementRequired", {count: row.modelData.required}) + " · "
                          + Texts.translate("beadRequirementStock", {count: row.modelData.stock})
                    size: 12
                    color: AppColors.textSecondary
                    wrapMode: Text.Wrap
                }
            }
            Label {
                text: Texts.translate("beadRequirementGap", {count: row.modelData.missing})
                size: 13
                font.weight: 700
                color: AppColors.warning
            }
        }
    }
    footer: FilledButton {
        Layout.fillWidth: true
        implicitHeight: 48
        icon.name: "add_shopping_cart"
        text: Texts.translate("restockAddAction")
        textWeight: 700
        onClicked: if (stock.buyMissing()) sheet.close()
    }
}
