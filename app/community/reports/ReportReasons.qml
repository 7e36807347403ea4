pragma Singleton
import QtQuick
import Tessellane.Components

// Why something is reported, by the number that the server gives it.
QtObject {
    readonly property var keys: ({
        1: "reportReasonSpamAds", 2: "reportReasonPersonalAttack", 3: "reportReasonSexualContent",
        4: "reportReasonIllegalContent", 5: "reportReasonInfringement", 99: "reportReasonOther"
    })

    // Another one has the words that the server gives it, if any.
    function textOf(reason: int, label: string): string {
        return keys[reason] ? Texts.translate(keys[reason]) : label.trim() || String(reason)
    }
}
