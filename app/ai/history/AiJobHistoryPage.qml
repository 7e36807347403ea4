import QtQuick
import Tessellane.Ai
import Tessellane.Components

// All that the AI has made for the user. An editor opens it to get a picture for its canvas.
Page {
    id: page

    property bool picking: false
    readonly property bool showsAll: jobHistory.part === "all"

    title: Texts.translate("voziruroHistoryTitle")
    subtitle: Texts.translate("voziruroHistoryRetentionShort")
    actions: [
        ToneLabel {
            anchors.verticalCenter: parent.verticalCenter
            visible: jobHistory.total > 0 && page.width >= 480 // the title needs the room
            text: Texts.translate("voziruroRecordCount", {count: jobHistory.total})
        },
        Item { width: 8; height: 1 } // a label has no room of its own around it, as buttons do
    ]
    head: AiJobTabs {
        width: parent.width
        history: jobHistory
        order: ["all", "success", "pending", "failed"]
    }

    AiJobHistory { id: jobHistory; onHandedOver: page.leave(true) }
    Loader {
        active: page.Sight.isSeen
        sourceComponent: Item { Component.onCompleted: AiJobs.follow(this) }
    }
    ListPane {
        list: jobHistory.jobs
        delegate: AiJobCard {
            required property var modelData

            history: jobHistory
            job: modelData
            picking: page.picking
            canReport: true
        }
        emptyView: EmptyStateView {
            icon: "history"
            title: Texts.translate(page.showsAll ? "voziruroHistoryEmpty" : "voziruroHistoryPartEmpty")
            actionText: page.showsAll ? Texts.translate("voziruroGoCreate") : ""
            onAction: page.goBack()
        }
    }
}
