import QtQuick
import Tessellane.Components

// What the automatic review has found in photos.
Rectangle {
    id: badge

    // 1 for real beads, 2 for something else, 3 when it can't tell, 4 when it failed, and 0 until it has looked.
    property int verdict: 0
    property int score: 0
    property string reason
    property string details
    readonly property color tone: verdict === 1 ? AppColors.success : verdict === 2 ? AppColors.danger
                                  : verdict === 0 ? AppColors.textSecondary : AppColors.warning
    readonly property string verdictText: Texts.translate([
        "adminAiRunning", "adminAiPassed", "adminAiSuspect", "adminAiUncertain", "adminAiFailed"
    ][verdict] ?? "adminAiRunning")

    implicitHeight: column.height + 16
    radius: 10
    color: AppColors.tint(tone)
    border { width: 1; color: Qt.alpha(tone, 0.22) }

    component Line: Label {
        width: column.width
        visible: text !== ""
        size: 12
        color: AppColors.textSecondary
        wrapMode: Text.Wrap
    }

    Column {
        id: column
        x: 10
        y: 8
        width: parent.width - 20
        spacing: 3

        Line {
            text: [badge.verdictText, badge.score > 0 ? Texts.translate("adminAiScore", {score: badge.score}) : ""]
                .filter(Boolean).join(" · ")
            font.weight: 700
            color: badge.tone
        }
        Line { text: badge.reason.trim() }
        Line { text: badge.details }
    }
}
