import QtQuick
import Tessellane.Components
import Tessellane.Community

// What a reader can do with a comment. Whoever shows comments makes one, and opens what it asks for.
QtObject {
    id: actions

    required property CommentThreads threads

    signal answerWanted(var comment)
    // In the text, without an answer to one of his comments.
    signal mentionWanted(var mention)

    function openAuthor(comment: var) {
        if (comment.author.uuid.trim())
            PeopleActions.visit(comment.author)
    }

    function showMenu(comment: var, isOwn: bool, button: Item) {
        const entries = [
            {value: "answer", icon: "reply", label: Texts.translate("commentActionReply")},
            {value: "copy", icon: "content_copy", label: Texts.translate("commentActionCopy")},
            isOwn ? {value: "remove", icon: "delete_outline", label: Texts.translate("commentActionDelete"),
                     destructive: true}
                  : {value: "report", icon: "flag", label: Texts.translate("reportEntryComment"), destructive: true}]
        const choices = {
            answer: () => actions.answerWanted(comment),
            copy: () => {
                Clipboard.copy(comment.content || Texts.translate("commentImageComment"))
                Layers.showToast(Texts.translate("commentCopied"))
            },
            remove: () => actions.threads.remove(comment.id),
            report: () => Layers.open("Tessellane.Community/ReportDialog",
                                      {targetType: "comment", targetId: comment.id})
        }
        Layers.open("Tessellane.Components/ActionMenu", {parent: button, y: button.height, entries},
                    choice => choices[choice]?.())
    }

    // Takes a mention, or the one whom a comment answers.
    function showMention(mention: var, place: Item) {
        const person = mention.person ?? mention
        if (!person.uuid.trim()) {
            Layers.showToast(Texts.translate("commentMentionNoUuid"))
            return
        }
        const entries = [
            {value: "profile", icon: "person", label: Texts.translate("commentActionViewProfile")},
            {value: "mention", icon: "alternate_email", label: Texts.translate("commentActionReplyUser")}]
        Layers.open("Tessellane.Components/ActionMenu", {parent: place, y: place.height, entries}, choice => {
            if (choice === "profile")
                PeopleActions.visit(person)
            else if (choice === "mention")
                actions.mentionWanted(mention)
        })
    }
}
