import QtQuick
import Tessellane.Ai
import Tessellane.Components
import Tessellane.Creation

// The photos that the AI redraws. Those that wait for the server go on while this is open.
Page {
    id: page

    readonly property bool showsAll: jobHistory.part === "all"
    readonly property var waiting: showsAll || jobHistory.part === "pending" ? LocalConvertQueue.tasks : []

    function add() { Layers.open("Tessellane.Creation/AiConvertDialog") }

    title: Texts.translate("aiConvertTasksTitle")
    actions: [
        CreditsLeft { anchors.verticalCenter: parent.verticalCenter },
        IconButton {
            icon.name: "refresh"
            text: Texts.translate("commonRefresh")
            loading: jobHistory.jobs.refreshing
            onClicked: {
                LocalConvertQueue.retry()
                jobHistory.jobs.refresh()
            }
        },
        IconButton {
            icon.name: "history"
            text: Texts.translate("voziruroHistoryTitle")
            onClicked: Router.push("voziruroHistory")
        }
    ]
    head: AiJobTabs { width: parent.width; history: jobHistory }
    foot: PageButton {
        id: adding
        isOffered: jobHistory.jobs.content === PagedList.Items || page.waiting.length > 0
        symbol: "add"
        text: Texts.translate("aiConvertCreateTask")
        onClicked: page.add()
    }

    AiJobHistory { id: jobHistory }
    Loader {
        active: page.Sight.isSeen || LocalConvertQueue.tasks.length > 0
        sourceComponent: Item { Component.onCompleted: LocalConvertQueue.follow(this) }
    }
    ListPane {
        bottomPadding: adding.room
        list: jobHistory.jobs
        header: Column {
            spacing: 10
            bottomPadding: page.waiting.length > 0 ? 10 : 0

            Repeater {
                model: page.waiting

                WaitingPhotoCard {
                    required property var modelData
                    required property int index

                    width: parent.width
                    task: modelData
                    place: index + 1
                }
            }
        }
        delegate: AiJobCard {
            required property var modelData

            history: jobHistory
            job: modelData
        }
        emptyView: EmptyStateView {
            visible: page.waiting.length === 0
            icon: "inbox"
            title: Texts.translate(page.showsAll ? "aiConvertTaskQueueEmpty" : "voziruroHistoryPartEmpty")
            subtitle: Texts.translate("aiConvertTaskQueueEmptyDesc")
            actionText: Texts.translate("aiConvertCreateTask")
            onAction: page.add()
        }
    }
}
