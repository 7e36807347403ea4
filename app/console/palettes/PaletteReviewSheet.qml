import QtQuick
import Tessellane.Account
import Tessellane.Components
import Tessellane.Console

// A shared palette with its author and all its colours.
ReviewSheet {
    id: sheet

    title: Texts.translate("adminColorGroupTitle")
    summary: Column {
        id: column

        readonly property var palette: sheet.detail.value
        readonly property var author: palette.author

        spacing: 10

        SelectableLabel { width: parent.width; text: column.palette.name; size: 16; font.weight: 800 }
        SelectableLabel {
            width: parent.width
            visible: text !== ""
            text: column.palette.description?.trim() ?? ""
        }
        FactChips {
            width: parent.width
            facts: [
                Texts.translate("adminEntryId", {id: String(column.palette.id)}),
                Texts.translate("editorColorCount", {count: column.palette.colorCount}),
                Texts.translate(column.palette.isOfficial ? "adminColorGroupOfficial" : "adminColorGroupUser"),
                Texts.translate(column.palette.isShared ? "adminVisibilityPublic" : "adminVisibilityPrivate"),
                Texts.translate(column.palette.isListed ? "adminStatusActive" : "adminStatusTakenDown"),
                Texts.translate("adminReviewStageChip", {stage: ReviewLooks.stageText(column.palette.reviewStage)}),
                column.palette.isRecommended ? Texts.translate("adminRecommended") : "",
                Texts.translate("adminColorGroupViews", {count: column.palette.viewCount}),
                Texts.translate("adminColorGroupUses", {count: column.palette.useCount}),
                Texts.translate("adminColorGroupLikes", {count: column.palette.likeCount})
            ]
        }
        ReviewRemark { width: parent.width; text: column.palette.reviewRemark ?? "" }
        Label {
            topPadding: 6
            visible: Boolean(column.author)
            text: Texts.translate("adminCreator")
            font.weight: 700
        }
        Item {
            width: parent.width
            height: 40
            visible: Boolean(column.author)

            UserAvatar { id: face; implicitWidth: 36; user: column.author }
            Column {
                anchors { left: face.right; leftMargin: 10; right: parent.right; verticalCenter: parent.verticalCenter }

                Label {
                    width: parent.width
                    text: column.author?.displayName || Texts.translate("userUnknown")
                    font.weight: 700
                    elide: Text.ElideRight
                }
                SelectableLabel { width: parent.width; text: column.author?.uuid ?? ""; size: 10 }
            }
        }
        Label {
            topPadding: 6
            text: Texts.translate("adminColorGroupColorPreview", {count: column.palette.allColors.length})
            font.weight: 700
        }
        Flow {
            width: parent.width
            spacing: 4

            Repeater {
                model: column.palette.allColors

                Rectangle {
                    id: chip

                    required property var modelData

                    width: name.x + name.width + 10
                    height: 32
                    radius: 8
                    color: AppColors.panelBackground

                    Swatch {
                        id: swatch
                        x: 4
                        anchors.verticalCenter: parent.verticalCenter
                        size: 24
                        color: chip.modelData.color
                    }
                    Label {
                        id: name
                        anchors { left: swatch.right; leftMargin: 6; verticalCenter: parent.verticalCenter }
                        text: chip.modelData.code + ": " + chip.modelData.hexColor
                        size: 12
                    }
                }
            }
        }
    }
}
