import QtQuick
import Tessellane.Components
import Tessellane.Console

// An entry of a ReviewQueue. What it shows stands above the buttons of the decisions that it is open to.
Card {
    id: card

    required property var modelData
    required property ReviewQueue queue
    default property alias content: body.data
    // Other buttons, which stand before those.
    property alias tools: others.data
    property bool hasLog: true

    signal logWanted()

    function offers(decision: string): bool {
        return queue.decisionsFor(modelData).some(other => other.name === decision && other.isOffered)
    }
    function focusDecision(name: string, reason: int) {
        const wanted = Array.from(buttons.children).filter(button => button.enabled && button.activeFocusOnTab)
        const target = wanted.find(button => button.modelData?.name === name) ?? wanted[0]
        target?.forceActiveFocus(reason)
    }

    implicitHeight: column.height + 28

    Column {
        id: column
        x: 14
        y: 14
        width: parent.width - 28
        spacing: 12

        Column {
            id: body
            width: parent.width
            spacing: 8
        }
        Item {
            id: foot

            readonly property bool isNarrow: width < 480

            width: parent.width
            height: buttons.height + (isNarrow && log.visible ? log.height + 8 : 0)

            Flow {
                id: buttons
                width: parent.width - (foot.isNarrow || !log.visible ? 0 : log.width + spacing)
                spacing: 8

                Row { id: others; spacing: 8; visible: children.length > 0 }
                Repeater {
                    model: card.queue.decisionsFor(card.modelData)

                    DecisionButton {
                        required property var modelData

                        text: Texts.translate(modelData.label)
                        icon.name: modelData.symbol
                        look: modelData.look
                        enabled: modelData.isOffered && !card.queue.deciding
                        onClicked: card.queue.decide(card.modelData, modelData.name)
                    }
                }
            }
            DecisionButton {
                id: log
                anchors { right: parent.right; bottom: parent.bottom }
                visible: card.hasLog
                text: Texts.translate("adminReviewLog")
                icon.name: "fact_check"
                enabled: !card.queue.deciding
                onClicked: card.logWanted()
            }
        }
    }
}
