import QtQuick
import Tessellane.Components
import Tessellane.Console
import Tessellane.Forum

// A suggestion with all that has been said to it and decided about it, and what one can add.
ReviewSheet {
    id: sheet

    required property ReviewQueue queue
    property alias suggestionId: reply.suggestionId

    title: Texts.translate("suggestionDetailTitle")
    maximumShare: 0.92
    form: SuggestionReplyForm { id: reply; onSucceeded: sheet.detail.refresh() }
    summary: Column {
        id: column

        readonly property var suggestion: sheet.detail.value.suggestion

        spacing: 12

        ReviewedSuggestionView {
            width: parent.width
            suggestion: column.suggestion
            onOpened: Router.push("suggestionDetail", {id: suggestion.id})
        }
        FactChips {
            width: parent.width
            facts: [
                [column.suggestion.platform, column.suggestion.appVersion].filter(Boolean).join(" "),
                column.suggestion.contact
                    ? Texts.translate("suggestionAdminContact", {contact: column.suggestion.contact}) : "",
                Texts.translate("suggestionAdminReward", {count: column.suggestion.rewardCredits})
            ]
        }
        DecisionButtons { width: parent.width; queue: sheet.queue; entry: column.suggestion }
        Label { topPadding: 6; text: Texts.translate("suggestionOfficialReplies"); font.weight: 700 }
        Label {
            visible: sheet.detail.value.replies.length === 0
            text: Texts.translate("suggestionNoReply")
            size: 13
            color: AppColors.textSecondary
        }
        Repeater {
            model: sheet.detail.value.replies

            SuggestionReplyCard {
                required property var modelData

                width: column.width
                reply: modelData
                privateText: Texts.translate("suggestionAdminReplyPrivate")
            }
        }
        FormText {
            name: "content"
            placeholderText: Texts.translate("suggestionAdminReplyHint")
            fewestLines: 2
            lengthLimit: 1000
        }
        FormSwitch {
            name: "isPrivate"
            width: parent.width
            text: Texts.translate("suggestionAdminReplyPrivate")
            detail: Texts.translate(isOn ? "suggestionAdminReplyPrivateHint" : "suggestionAdminReplyPublicHint")
        }
        FilledButton {
            anchors.right: parent.right
            text: Texts.translate("suggestionSendReply")
            loading: reply.sending.running
            onClicked: reply.submit()
        }
        Label { topPadding: 6; text: Texts.translate("suggestionAdminLogs"); font.weight: 700 }
        Repeater {
            model: sheet.detail.value.logs

            Label {
                required property var modelData

                width: column.width
                text: [modelData.createdAt, SuggestionLooks.statusText(modelData.toStatus),
                       modelData.rewardCredits > 0 ? "+" + modelData.rewardCredits : "", modelData.note]
                    .filter(Boolean).join("  ")
                size: 12
                color: AppColors.textSecondary
                wrapMode: Text.Wrap
            }
        }
    }

    Connections {
        target: sheet.queue
        function onDecided(row, decision) {
            if (reply.loss && decision !== "delete")
                sheet.detail.refresh() // he is still writing to its author
            else
                sheet.close()
        }
    }
}
