import QtQuick
import Tessellane.Ai
import Tessellane.Components

// Shows only the jobs that ended in the same way.
Flow {
    id: tabs

    required property AiJobHistory history
    property var order: ["all", "pending", "success", "failed"]
    readonly property var parts: ({
        all: {key: "aiConvertTabAll", tone: AppColors.accent},
        pending: {key: "aiConvertTabRunning", tone: AppColors.warning},
        success: {key: "aiConvertTabSuccess", tone: AppColors.success},
        failed: {key: "aiConvertTabFailed", tone: AppColors.danger}
    })

    topPadding: 4
    bottomPadding: 4
    spacing: 6
    Accessible.role: Accessible.Grouping

    Repeater {
        model: tabs.order

        ChoiceChip {
            id: chip

            required property string modelData
            readonly property color tone: tabs.parts[modelData].tone

            margin: 12
            text: Texts.translate(tabs.parts[modelData].key)
            selected: modelData === tabs.history.part
            inkColor: selected ? tone : AppColors.textPrimary
            fillColor: selected ? AppColors.tint(tone) : AppColors.panelBackground
            frameColor: selected ? tone : AppColors.border
            Accessible.description: bubble.visible ? bubble.count : ""
            onClicked: tabs.history.part = modelData

            CountBadge {
                id: bubble
                anchors { right: parent.right; top: parent.top; rightMargin: -2; topMargin: -5 }
                color: chip.tone
                count: tabs.history.counts[chip.modelData] ?? 0
            }
        }
    }
}
