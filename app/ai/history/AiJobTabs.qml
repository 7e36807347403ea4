import QtQuick
import Tessellane.Ai
import Tessellane.Components

// Shows only the jobs that ended in the same way.
PageTabs {
    required property AiJobHistory history
    readonly property var parts: [
        {name: "all", key: "aiConvertTabAll"},
        {name: "pending", key: "aiConvertTabRunning"},
        {name: "success", key: "aiConvertTabSuccess"},
        {name: "failed", key: "aiConvertTabFailed"}
    ]

    labels: parts.map(part => Texts.translate(part.key) + (history.counts[part.name] ? " " + history.counts[part.name] : ""))
    onCurrentChanged: history.part = parts[current].name
}
