import QtQuick
import Tessellane.Components
import Tessellane.Console

// The buttons of the decisions that an entry is open to.
Flow {
    id: buttons

    required property ReviewQueue queue
    required property var entry
    // Other buttons, which stand before those.
    property alias tools: others.data

    spacing: 8

    Row { id: others; spacing: 8; visible: children.length > 0 }
    Repeater {
        model: buttons.queue.decisionsFor(buttons.entry)

        DecisionButton {
            required property var modelData

            text: Texts.translate(modelData.label)
            icon.name: modelData.symbol
            look: modelData.look
            enabled: modelData.isOffered && !buttons.queue.deciding
            loading: buttons.queue.underway === buttons.entry.id + " " + modelData.name
            onClicked: buttons.queue.decide(buttons.entry, modelData.name)
        }
    }
}
