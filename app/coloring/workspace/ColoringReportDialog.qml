import QtQuick
import Tessellane.Coloring
import Tessellane.Components

// Congratulates whoever has finished a picture. Answers true when he wants to see his report; then a challenge counts.
LayerDialog {
    id: dialog

    required property int seconds
    property bool isChallenge: false

    // Whoever still fills cells would dismiss it unseen.
    property bool isSeen: false

    preferredWidth: 320
    contentSpacing: 12
    closePolicy: Layer.NoAutoClose
    defaultAction: report
    onOpened: seeing.start()

    Timer { id: seeing; interval: 600; onTriggered: dialog.isSeen = true }

    component Line: Label {
        width: parent.width
        horizontalAlignment: Text.AlignHCenter
        wrapMode: Text.Wrap
    }

    Icon {
        anchors.horizontalCenter: parent.horizontalCenter
        name: dialog.isChallenge ? "emoji_events" : "celebration"
        size: 56
        color: dialog.isChallenge ? "#F59E0B" : "#4CAF50"
    }
    Line { text: Texts.translate("coloringWorkspaceCongrats"); size: 20; font.weight: 800 }
    Line {
        text: Texts.translate("coloringWorkspaceDuration", {duration: Texts.duration(dialog.seconds, true)})
        color: AppColors.textSecondary
    }
    Line {
        text: Texts.translate(dialog.isChallenge ? "coloringCompletionReportChallengeHint"
                                                 : "coloringCompletionReportHint")
        size: 13
        color: AppColors.textSecondary
    }
    FilledButton {
        id: report
        width: parent.width
        enabled: dialog.isSeen
        color: dialog.isChallenge ? ColoringLooks.playButton : ColoringLooks.doneButton
        inkColor: "white"
        text: Texts.translate(dialog.isChallenge ? "coloringCompletionReportChallenge" : "coloringCompletionReport")
        onClicked: dialog.closeWith(true)
    }
    TextButton {
        width: parent.width
        enabled: dialog.isSeen
        color: AppColors.textSecondary
        text: Texts.translate("coloringCompletionSkipReport")
        onClicked: dialog.closeWith(false)
    }
}
