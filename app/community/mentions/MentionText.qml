import QtQuick
import Tessellane.Components
import Tessellane.Community

// What somebody wrote, with the people whom he names. Long texts are cut until the reader wants them.
Column {
    id: view

    required property var comment
    property bool isWhole: false

    signal mentionPressed(var mention)

    spacing: 2

    Label {
        id: words
        width: parent.width
        textFormat: view.comment.mentions.length > 0 ? Text.StyledText : Text.PlainText
        text: view.comment.mentions.length > 0 ? MentionMarkup.write(view.comment)
                                               : view.comment.content || Texts.translate("commentImageComment")
        leading: 1.45
        linkColor: AppColors.accent
        wrapMode: Text.Wrap
        elide: Text.ElideRight
        maximumLineCount: view.isWhole ? 100000 : 4
        Accessible.name: view.comment.content || words.text
        onLinkActivated: place => view.mentionPressed(view.comment.mentions[place])

        HoverHandler {
            enabled: words.textFormat === Text.StyledText
            cursorShape: words.hoveredLink ? Qt.PointingHandCursor : Qt.ArrowCursor
        }
    }
    Loader {
        active: words.truncated && !view.isWhole
        visible: active
        sourceComponent: TextLink {
            text: Texts.translate("commentReadAll")
            onClicked: view.isWhole = true
        }
    }
}
