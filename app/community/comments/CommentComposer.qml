import QtQuick
import QtQuick.Layouts
import QtQuick.Templates as T
import Tessellane.Account
import Tessellane.Components
import Tessellane.Community

// The field to write a comment in, with people, emoji and a picture. It keeps to one line until it is used.
FocusScope {
    id: composer

    // The {kind, id} of what is commented on.
    required property var target
    // How many comments there are.
    required property real count
    readonly property CommentDraft draft: CommentDrafts.of(target)
    property bool showsEmoji: false
    readonly property bool isOpen: activeFocus || showsEmoji || draft.text !== "" || draft.pictureName !== ""

    function write() { field.forceActiveFocus() }
    function mention(person: var) {
        const isMention = person.userUuid !== undefined
        const place = draft[isMention ? "mentionAgain" : "mention"](person, field.selectionStart, field.selectionEnd)
        write()
        field.cursorPosition = place
    }
    function insert(text: string) {
        write()
        field.remove(field.selectionStart, field.selectionEnd)
        field.insert(field.cursorPosition, text)
    }
    function choosePerson() {
        showsEmoji = false
        if (!draft.mayWrite())
            return
        Layers.open("Tessellane.Community/PeoplePicker", {target}, person => { if (person) composer?.mention(person) })
    }
    function send() {
        showsEmoji = false
        draft.send(count)
    }

    implicitHeight: column.implicitHeight

    Connections {
        target: composer.draft
        enabled: composer.visible // another one may wait below a page
        function onAccountWanted() { LoginPrompt.ask(Texts.translate("commentLoginRequired")) }
    }

    ColumnLayout {
        id: column
        width: parent.width
        spacing: 8

        ComposerNote {
            Layout.fillWidth: true
            visible: Boolean(composer.draft.answered)
            text: Texts.translate("commentReplyTo", {author: composer.draft.answered?.author.displayName.trim()
                                                             || Texts.translate("commentAnonymousUser")})
            closeText: Texts.translate("commentReplyCancel")
            onClosed: composer.draft.answerNobody()
        }
        ComposerNote {
            Layout.fillWidth: true
            visible: composer.draft.pictureName !== ""
            picture: composer.draft.picture
            text: composer.draft.pictureName
            detail: Texts.translate(composer.draft.isUploading ? "commentImageUploading" : "commentImageReady")
            tone: composer.draft.isUploading ? AppColors.accent : AppColors.success
            closeText: Texts.translate("topicRemoveImage")
            canClose: !composer.draft.isUploading && !composer.draft.isSending
            onClosed: composer.draft.removePicture()
        }
        Flow {
            Layout.fillWidth: true
            visible: composer.draft.mentioned.length > 0
            spacing: 8

            Repeater {
                model: composer.draft.mentioned

                ChoiceChip {
                    required property string modelData
                    required property int index

                    width: Math.min(implicitWidth, column.width)
                    text: modelData
                    icon.name: "close"
                    Accessible.role: Accessible.Button
                    Accessible.description: Texts.translate("commonDelete")
                    onClicked: composer.draft.removeMention(index)
                }
            }
        }
        GridLayout {
            Layout.fillWidth: true
            columns: composer.isOpen ? 1 : 2
            columnSpacing: 4
            rowSpacing: 4

            Flickable {
                Layout.fillWidth: true
                implicitHeight: Math.min(field.implicitHeight, 4 * 1.5 * field.size + 20)
                boundsBehavior: Flickable.StopAtBounds
                clip: true
                onHeightChanged: Qt.callLater(returnToBounds) // it looks for the caret before it has its height

                T.ScrollBar.vertical: ThinScrollBar {}
                T.TextArea.flickable: TextBox {
                    id: field
                    focus: true
                    fewestLines: 1
                    padding: 10
                    topPadding: 12 // a single line stands in the middle
                    bottomPadding: 8
                    persistentSelection: composer.showsEmoji // an emoji that one searches takes its place, too
                    readOnly: composer.draft.isBarred || composer.draft.isSending
                    placeholderText: Texts.translate(composer.draft.isBarred ? "apiCommentNotQualified"
                                                     : composer.draft.answered ? "commentReplyInputHint"
                                                     : "commentInputHint")
                    text: composer.draft.text
                    Component.onCompleted: cursorPosition = length // of what was left unfinished
                    onTextChanged: composer.draft.text = text
                    onPressed: composer.showsEmoji = false
                    Keys.onReturnPressed: event => {
                        event.accepted = !(event.modifiers & Qt.ShiftModifier)
                        if (event.accepted)
                            composer.send()
                    }
                }
            }
            RowLayout {
                Layout.fillWidth: composer.isOpen
                spacing: 0

                IconButton {
                    icon.name: "image"
                    text: Texts.translate("commentSelectImage")
                    enabled: !composer.draft.isBarred && !composer.draft.isUploading && !composer.draft.isSending
                    onClicked: composer.draft.choosePicture()
                }
                IconButton {
                    icon.name: "alternate_email"
                    text: Texts.translate("commentMention")
                    enabled: !composer.draft.isBarred && !composer.draft.isSending
                    onClicked: composer.choosePerson()
                }
                IconButton {
                    icon.name: "mood"
                    text: Texts.translate("commentEmoji")
                    color: composer.showsEmoji ? AppColors.accent : AppColors.textSecondary
                    enabled: !composer.draft.isBarred && !composer.draft.isSending
                    Accessible.checkable: true
                    Accessible.checked: composer.showsEmoji
                    onClicked: composer.showsEmoji = !composer.showsEmoji
                }
                Item { Layout.fillWidth: true }
                FilledButton {
                    implicitWidth: Math.max(88, implicitContentWidth + 40)
                    visible: composer.isOpen
                    text: Texts.translate("commentSend")
                    textWeight: 700
                    loading: composer.draft.isSending
                    enabled: !composer.draft.isBarred && composer.draft.isWritten && !composer.draft.isUploading
                    onClicked: composer.send()
                }
            }
        }
        Loader {
            Layout.fillWidth: true
            Layout.preferredHeight: Math.max(240, Math.min(0.36 * composer.Window.height, 320))
            active: composer.showsEmoji
            visible: active
            sourceComponent: EmojiPicker { onPicked: emoji => composer.insert(emoji) }
        }
    }
}
