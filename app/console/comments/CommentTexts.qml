pragma Singleton
import QtQuick
import Tessellane.Components

// How the console speaks of comments.
QtObject {
    readonly property var actionKeys: ({
        ai_approve: "reviewAiApproved", ai_reject: "reviewAiRejected",
        ai_review_failed_to_manual: "reviewAiFailedToManual", admin_approve: "reviewAdminApproved",
        admin_reject: "reviewAdminRejected", admin_set_self_only: "reviewAdminSelfVisible",
        admin_takedown: "reviewAdminTakedown"
    })

    function actionText(action: string): string {
        return actionKeys[action] ? Texts.translate(actionKeys[action]) : action
    }
    // What it is written below.
    function placeOf(comment: var): string {
        return Texts.translate(comment.targetType === 1 ? "adminTargetArtwork" : "adminTargetTopic",
                               {id: String(comment.targetId)})
    }
    function nameOf(author: var): string {
        return author ? author.displayName || Texts.translate("commentAnonymous") : Texts.translate("userUnknown")
    }
}
