import QtQuick
import QtQuick.Layouts
import Tessellane.Components
import Tessellane.Community

// All comments of a work or topic, and the field to write one. CommentPanels opens it, and what it answers with: a
// homepage as {publicId}, or else signing in. Both come with the position in the list.
BottomSheet {
    id: sheet

    required property CommentThreads threads
    property string heading
    // Where the reader was before.
    property real position: 0
    property bool isTall: false
    property real share: isTall || composer.showsEmoji ? 0.94 : 0.6

    function leadTo(way: var) { closeWith(Object.assign({position: list.position}, way)) }

    maximumWidth: 680
    height: Math.round(windowHeight * share)
    Behavior on share { NumberAnimation { duration: Motion.calm; easing: Motion.easeOutCubic } }

    onOpened: list.goTo(position)

    CommentActions {
        id: actions
        threads: sheet.threads
        onAnswerWanted: comment => {
            composer.draft.answer(comment)
            composer.write()
        }
        onMentionWanted: person => composer.mention(person)
        onAccountWanted: sheet.leadTo({signIn: true})
    }
    Connections {
        target: sheet.threads
        function onProfileFound(publicId) { sheet.leadTo({publicId}) }
        function onOwnCommentShown() { list.showStart() }
    }
    Connections {
        target: composer.draft
        function onAccountWanted() { sheet.leadTo({signIn: true}) }
    }

    header: RowLayout {
        spacing: 4

        Label {
            Layout.fillWidth: true
            text: (sheet.heading || Texts.translate("commentDefaultTitle")) + " " + sheet.threads.count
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
        list: sheet.threads.comments
        margin: 20
        topPadding: 0
        gap: 18
        delegate: CommentThreadCard { threads: sheet.threads; actions: actions }
        emptyView: EmptyStateView {
            icon: "chat_bubble_outline"
            title: Texts.translate("commentNoComments")
            subtitle: Texts.translate("commentBeFirst")
        }
    }
    footer: CommentComposer {
        id: composer
        Layout.fillWidth: true
        Layout.topMargin: 12
        target: sheet.threads.target
        count: sheet.threads.count
    }
}
