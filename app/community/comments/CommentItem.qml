import QtQuick
import Tessellane.Account
import Tessellane.Api
import Tessellane.Components
import Tessellane.Community

// One comment, or an answer to one.
Item {
    id: view

    required property var comment
    required property CommentThreads threads
    // What the reader can do with it.
    required property CommentActions actions
    property bool isReply: false
    readonly property bool isOwn: comment.author.uuid === Auth.uuid

    function showMenu() { actions.showMenu(comment, isOwn, more) }

    implicitHeight: body.height

    TapHandler { onLongPressed: view.showMenu() }
    TapHandler { acceptedButtons: Qt.RightButton; onTapped: view.showMenu() }

    BareButton {
        id: face
        width: height
        height: view.isReply ? 24 : 36
        focusRadius: height / 2
        text: Texts.translate("commentActionViewProfile")
        Accessible.description: name.text
        onClicked: view.actions.openAuthor(view.comment)
        onPressAndHold: view.actions.answerWanted(view.comment)

        contentItem: UserAvatar { user: view.comment.author; borderWidth: 1 }
    }
    Column {
        id: body
        anchors { left: face.right; leftMargin: view.isReply ? 8 : 10; right: parent.right }
        spacing: 4

        Row {
            width: parent.width
            height: 20
            spacing: 6

            TextLink {
                id: name
                anchors.verticalCenter: parent.verticalCenter
                width: Math.min(implicitWidth, parent.width * (title.active || answered.active ? 0.5 : 1))
                text: view.comment.author.displayName.trim() || Texts.translate("commentAnonymousUser")
                size: 13
                focusPolicy: Qt.NoFocus // for the keyboard there is the face
                Accessible.ignored: true
                onClicked: view.actions.openAuthor(view.comment)
                onPressAndHold: view.actions.answerWanted(view.comment)
            }
            Loader {
                id: title
                anchors.verticalCenter: parent.verticalCenter
                active: Boolean(view.comment.author.currentTitle)
                visible: active
                sourceComponent: TitleBadge {
                    maximumWidth: 0.25 * body.width
                    title: view.comment.author.currentTitle
                }
            }
            Loader {
                id: answered
                anchors.verticalCenter: parent.verticalCenter
                active: Boolean(view.comment.replyToUser)
                visible: active
                sourceComponent: TextLink {
                    width: Math.min(implicitWidth, body.width - answered.x)
                    text: Texts.translate("commentReplyToShort", {author: view.comment.replyToUser.displayName.trim()
                                                                          || Texts.translate("commentAnonymous")})
                    color: AppColors.accent
                    onClicked: view.actions.showMention(view.comment.replyToUser, this)
                    onPressAndHold: view.actions.answerWanted(view.comment)
                }
            }
        }
        MentionText {
            width: parent.width
            comment: view.comment
            onMentionPressed: mention => view.actions.showMention(mention, this)
        }
        Loader {
            active: Boolean(view.comment.imageUrl)
            visible: active
            sourceComponent: BareButton {
                focusRadius: 14
                text: Texts.translate("imagePreviewTitle")
                onClicked: Layers.open("Tessellane.Components/PictureViewer", {pictures: [{url: view.comment.imageUrl}]})

                contentItem: NetworkImageView {
                    implicitWidth: 140
                    implicitHeight: 140
                    radius: 14
                    address: view.comment.imageUrl
                    plays: true
                    errorView: Icon { name: "image"; size: 28; color: Qt.alpha(AppColors.textSecondary, 0.4) }
                }
            }
        }
        Item {
            width: parent.width
            height: 24

            Row {
                anchors.verticalCenter: parent.verticalCenter
                spacing: 12

                Label {
                    text: Texts.age(view.comment.createdAt)
                    size: 12
                    color: AppColors.textSecondary
                }
                TextLink {
                    visible: !view.isOwn
                    text: Texts.translate("commentActionReply")
                    onClicked: view.actions.answerWanted(view.comment)
                }
            }
            Row {
                anchors { right: parent.right; verticalCenter: parent.verticalCenter }
                spacing: 4

                BareButton { // lighter than an IconButton, as there are many
                    id: more
                    implicitWidth: 28
                    implicitHeight: 24
                    focusRadius: 6
                    text: Texts.translate("commentMore")
                    Accessible.role: Accessible.ButtonMenu
                    onClicked: view.showMenu()

                    contentItem: Icon { name: "more_horiz"; size: 16; color: AppColors.textSecondary }
                }
                Loader {
                    anchors.verticalCenter: parent.verticalCenter
                    active: !view.isReply
                    visible: active
                    sourceComponent: CommentLike { comment: view.comment; actions: view.actions }
                }
            }
        }
    }
}
