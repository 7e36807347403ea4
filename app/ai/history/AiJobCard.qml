import QtQuick
import QtQuick.Layouts
import Tessellane.Ai
import Tessellane.Components

// An AI job with what can be done next. A press shows the rest.
PressableCard {
    id: card

    required property AiJobHistory history
    required property var job
    // Its picture is for the canvas that the user comes from.
    property bool picking: false
    // Whether it can be reported without a look at all about it.
    property bool canReport: false
    property int seconds: 0
    property Layer sheet

    readonly property string detail: {
        if (job.isActive || job.status === "success") {
            const key = job.isActive ? "aiConvertDurationRunningLabel" : "aiConvertDurationLabel"
            return seconds > 0 ? Texts.translate(key, {duration: seconds}).replace(/ /g, "\u00A0") : "" // in one line
        }
        return job.status === "canceled" ? "" : job.errorMsg || Texts.translate("aiConvertStatusFailed")
    }

    function take() { picking ? history.handOver(job) : history.open(job) }
    function cancel() {
        if (job.status === "pending")
            history.cancel(job)
        else
            stopQuestion.ask()
    }
    function remove() {
        Layers.confirm({
            title: Texts.translate("commonDelete"),
            message: Texts.translate("aiConvertDeleteTaskConfirm"),
            confirmLabel: Texts.translate("commonDelete"),
            destructive: true
        }, () => card?.history.remove(card.job))
    }
    function report() { aiReport.openAt(job.imageUrl) }

    text: AiJobLooks.titleOf(job)
    focusRadius: 16
    Accessible.description: [job.isPro ? "PRO" : "", status.text, about.text].filter(Boolean).join(", ")
    onJobChanged: {
        seconds = history.secondsOf(job)
        if (sheet)
            sheet.job = job
    }
    onClicked: sheet = Layers.open("Tessellane.Ai/AiJobSheet", {job, seconds, picking}, action => card?.[action]?.())

    AiContentReport { id: aiReport }
    StopQuestion {
        id: stopQuestion
        running: card.job.isActive
        onConfirmed: card.history.cancel(card.job)
    }
    Timer {
        interval: 1000
        repeat: true
        running: card.job.isActive
        onTriggered: card.seconds = card.history.secondsOf(card.job)
    }

    contentItem: Card {
        implicitHeight: Math.max(88, texts.implicitHeight + 24)
        borderColor: card.hovered || card.job.isActive ? Qt.alpha(AppColors.accent, 0.5) : AppColors.border

        RowLayout {
            anchors { fill: parent; margins: 12 }
            spacing: 12

            AiJobPicture {
                Layout.preferredWidth: 64
                Layout.preferredHeight: 64
                job: card.job
            }
            ColumnLayout {
                id: texts
                spacing: 4

                Label {
                    Layout.fillWidth: true
                    text: card.text
                    font.weight: 700
                    wrapMode: Text.Wrap
                }
                ToneLabel {
                    id: status
                    text: Texts.translate(AiJobLooks.stateOf(card.job).key)
                    tone: AiJobLooks.stateOf(card.job).tone
                }
                Label {
                    id: about
                    Layout.fillWidth: true
                    text: [AiJobLooks.timeOf(card.job), card.detail].filter(Boolean).join(" · ")
                    size: 12
                    color: AppColors.textSecondary
                    wrapMode: Text.Wrap
                    maximumLineCount: 2
                    elide: Text.ElideRight
                }
            }
            GridLayout {
                visible: card.job.hasPicture
                columns: card.width < 480 ? 1 : 2 // the title needs the room
                rowSpacing: 0
                columnSpacing: 4

                TonalButton {
                    implicitHeight: 36
                    text: Texts.translate(card.picking ? "voziruroHistoryImport" : "aiConvertOpenInEditor")
                    textWeight: 700
                    horizontalPadding: 16
                    loading: card.history.fetching.subjects.includes(card.job.jobId)
                    onClicked: card.take()
                }
                IconButton {
                    Layout.alignment: Qt.AlignHCenter
                    visible: card.canReport
                    implicitHeight: 28
                    icon.name: "flag"
                    iconSize: 18
                    text: Texts.translate("aiContentReport")
                    onClicked: card.report()
                }
            }
            TextButton {
                visible: card.job.isActive
                text: Texts.translate("cancel")
                color: AppColors.danger
                loading: card.history.cancelling.subjects.includes(card.job.jobId)
                onClicked: card.cancel()
            }
        }
    }
}
