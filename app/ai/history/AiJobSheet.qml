import QtQuick
import Tessellane.Ai
import Tessellane.Components

// All about an AI job. Answers with what shall happen to it: "take", "report", "cancel" or "remove".
BottomSheet {
    id: sheet

    required property var job
    property int seconds: 0
    property bool picking: false

    isPersonal: true
    title: AiJobLooks.titleOf(job)
    subtitle: [Texts.translate(AiJobLooks.stateOf(job).key), AiJobLooks.timeOf(job),
               job.creditsUsed > 0 ? Texts.translate("creditAmount", {count: job.creditsUsed}) : "",
               job.status === "success" && seconds > 0
                   ? Texts.translate("aiConvertDurationLabel", {duration: seconds}) : ""].filter(Boolean).join(" · ")

    Column {
        width: parent.width
        spacing: 12

        AiJobPicture {
            anchors.horizontalCenter: parent.horizontalCenter
            width: Math.min(240, parent.width)
            height: width
            radius: 12
            job: sheet.job
        }
        Label {
            width: parent.width
            visible: text !== ""
            text: sheet.job.errorMsg ?? ""
            size: 13
            color: AppColors.textSecondary
            horizontalAlignment: Text.AlignHCenter
            wrapMode: Text.Wrap
        }
        FilledButton {
            width: parent.width
            implicitHeight: 48
            visible: sheet.job.hasPicture
            icon.name: "edit"
            text: Texts.translate(sheet.picking ? "voziruroHistoryImport" : "aiConvertOpenInEditor")
            textWeight: 700
            onClicked: sheet.closeWith("take")
        }
        Flow {
            width: parent.width
            spacing: 8

            TextButton {
                visible: sheet.job.hasPicture
                icon.name: "flag"
                text: Texts.translate("aiContentReport")
                color: AppColors.textSecondary
                onClicked: sheet.closeWith("report")
            }
            TextButton {
                icon.name: sheet.job.isActive ? "close" : "delete"
                text: Texts.translate(sheet.job.isActive ? "voziruroCancelJob" : "commonDelete")
                color: AppColors.danger
                onClicked: sheet.closeWith(sheet.job.isActive ? "cancel" : "remove")
            }
        }
    }
}
