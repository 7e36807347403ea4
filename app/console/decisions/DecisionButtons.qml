import QtQuick
import Tessellane.Components
import Tessellane.Console

// The buttons of the decisions that an entry is open to.
Flow {
    id: buttons

    required property ReviewQueue queue
    required property var entry
    // What its card calls it.
    property string subject: entry.title ?? entry.name ?? ""
    // Other buttons, which stand behind those: so moderators find each decision in the same place everywhere.
    property alias tools: others.data
    // For what is done more often than any decision, such as to edit it.
    property alias firstTools: first.data

    spacing: 8

    Row { id: first; spacing: 8; visible: children.length > 0 }
    Repeater {
        model: buttons.queue.decisionsFor(buttons.entry)

        DecisionButton {
            required property var modelData

            text: Texts.translate(modelData.label)
            icon.name: modelData.symbol
            look: modelData.look
            enabled: modelData.isOffered && buttons.queue.underway === ""
            loading: buttons.queue.underway === buttons.entry.id + " " + modelData.name
            onClicked: buttons.queue.decide(buttons.entry, modelData.name, buttons.subject)
        }
    }
    Row { id: others; spacing: 8; visible: children.length > 0 }
}
