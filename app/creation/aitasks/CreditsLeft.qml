import Tessellane.Ai
import Tessellane.Components

// What the account may still spend, once that is known.
ToneLabel {
    readonly property var balance: AiJobs.quota.value?.balance

    visible: text !== ""
    text: balance !== undefined ? Texts.translate("creditAmount", {count: balance}) : ""
}
