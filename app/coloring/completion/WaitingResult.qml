import QtQuick
import QtQuick.Layouts
import Tessellane.Coloring
import Tessellane.Components

// A time that the server does not know, and the question whether it shall.
Card {
    id: card

    required property var seconds

    signal answered(isWanted: bool)

    implicitHeight: column.height + 24

    ColumnLayout {
        id: column
        x: 12
        y: 12
        width: parent.width - 24
        spacing: 8

        Label {
            Layout.fillWidth: true
            text: [Texts.translate("coloringWorkspaceDuration", {duration: PlainTimes.duration(card.seconds)}),
                   Texts.translate("coloringCompletionReportChallengeHint")].join("\n")
            horizontalAlignment: Text.AlignHCenter
            wrapMode: Text.Wrap
        }
        RowLayout {
            Layout.alignment: Qt.AlignHCenter
            spacing: 12

            FilledButton {
                color: ColoringLooks.playButton
                inkColor: "white"
                text: Texts.translate("coloringCompletionReportChallenge")
                onClicked: card.answered(true)
            }
            TextButton {
                color: AppColors.textSecondary
                text: Texts.translate("coloringCompletionSkipReport")
                onClicked: card.answered(false)
            }
        }
    }
}
