import QtQuick
import QtQuick.Layouts
import Tessellane.Components
import Tessellane.Community

// All comments of a work or topic, and the field to write one. CommentPanels opens it.
BottomSheet {
    id: sheet

    property alias target: shown.target
    property alias count: shown.count
    property alias wantedId: shown.wantedId
    property alias answeredId: shown.answeredId
    property bool isTall: false
    readonly property bool isHigh: isTall || composer.showsEmoji
    property real share: isHigh ? 0.94 : 0.6
    readonly property bool isAnswering: Boolean(composer.draft.answered)

    maximumWidth: 680
    lowestShare: isHigh ? 0.92 : 0.52
    highestShare: 0.94
    height: Math.round(windowHeight * (draggedShare || share))
    Behavior on share { NumberAnimation { duration: Motion.calm; easing: Motion.easeOutCubic } }

    onIsHighChanged: draggedShare = 0
    onOpened: if (shown.count === 0) composer.write()
    onIsAnsweringChanged: if (isAnswering) composer.write()

    CommentActions {
        id: commentActions
        threads: shown
        onAnswerWanted: comment => {
            composer.draft.answer(comment)
            composer.write()
        }
        onMentionWanted: person => composer.mention(person)
    }
    Connections {
        target: composer.draft
        function onSent() { list.focus = true } // so the field folds
    }
    Connections {
        target: shown
        function onOwnCommentShown() { list.showStart() }
    }

    header: RowLayout {
        spacing: 4

        Label {
            Layout.fillWidth: true
            text: Texts.translate("commentDefaultTitle") + " " + shown.count
            size: 17
            font.weight: 800
            elide: Text.ElideRight
        }
        IconButton {
            Layout.margins: -4
            icon.name: sheet.isTall ? "close_fullscreen" : "open_in_full"
            iconSize: 20
            text: Texts.translate(sheet.isTall ? "commentExitFullscreen" : "commentExpand")
            onClicked: sheet.isTall = !sheet.isTall
        }
        IconButton {
            Layout.margins: -4
            Layout.leftMargin: 4
            icon.name: "close"
            text: Texts.translate("commonClose")
            onClicked: sheet.close()
        }
    }
    list: PagedListView {
        id: list
        anchors.fill: parent
        focus: true
        list: shown.comments
        margin: 20
        topPadding: 0
        gap: 18
        missing: Texts.translate("commentLoadFailed")
        delegate: CommentThreadCard { threads: shown; actions: commentActions }
        emptyView: EmptyStateView {
            icon: "chat_bubble_outline"
            title: Texts.translate("commentNoComments")
            subtitle: Texts.translate("commentBeFirst")
        }

        CommentThreads { id: shown } // goes after whatever shows it
    }
    footer: CommentComposer {
        id: composer
        Layout.fillWidth: true
        Layout.topMargin: 12
        target: shown.target
        count: shown.count
    }
}
