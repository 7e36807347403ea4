import QtQuick
import Tessellane.Ai
import Tessellane.Components

// What the account may still spend, once that is known.
ToneLabel {
    readonly property var balance: AiJobs.quota.value?.balance

    visible: text !== ""
    symbol: "star"
    text: balance ?? (AiJobs.quota.loading ? "…" : "")
    Accessible.role: Accessible.StaticText
    Accessible.name: balance === undefined ? "" : Texts.translate("creditAmount", {count: balance})
}
