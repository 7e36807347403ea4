import QtQuick
import Tessellane.Components
import Tessellane.Console

// One decision about something, and what it has changed.
Rectangle {
    id: view

    // With fromStatus, toStatus, fromStage, toStage, remark and createdAt.
    required property var log
    property string headline

    implicitHeight: column.height + 24
    radius: 14
    color: AppColors.panelBackground

    component Line: Label {
        width: column.width
        visible: text !== ""
        size: 13
        color: AppColors.textSecondary
        wrapMode: Text.Wrap
    }

    Column {
        id: column
        x: 12
        y: 12
        width: parent.width - 24
        spacing: 4

        Line { text: view.headline; font.weight: 700; color: AppColors.textPrimary }
        Line {
            text: Texts.translate("adminReviewLogStatusStage", {
                from: ReviewLooks.statusText(view.log.fromStatus), to: ReviewLooks.statusText(view.log.toStatus),
                fromStage: ReviewLooks.stageText(view.log.fromStage), toStage: ReviewLooks.stageText(view.log.toStage)
            })
        }
        Line {
            text: view.log.remark?.trim() ? Texts.translate("adminRemarkLabel", {remark: view.log.remark}) : ""
        }
        Line {
            text: view.log.createdAt ? Texts.translate("adminReviewLogTime", {
                time: ReviewLooks.formatAdminDateTime(view.log.createdAt, true, true)
            }) : ""
        }
    }
}
