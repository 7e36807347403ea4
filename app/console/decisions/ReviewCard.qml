import QtQuick
import Tessellane.Components
import Tessellane.Console

// An entry of a ReviewQueue. What it shows stands above the buttons of the decisions that it is open to.
Card {
    id: card

    required property var modelData
    required property ReviewQueue queue
    default property alias content: body.data
    property alias subject: buttons.subject
    // Other buttons, which stand behind those or before them.
    property alias tools: buttons.tools
    property alias firstTools: buttons.firstTools
    property bool hasLog: true

    signal logWanted()

    // Tells whether there is such a button.
    function focusDecision(name: string, reason: int): bool {
        const target = Array.from(buttons.children).find(button => button.enabled && button.modelData?.name === name)
        target?.forceActiveFocus(reason)
        return Boolean(target)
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

            // Where the last row of buttons ends.
            readonly property real end: Math.max(...Array.from(buttons.children).map(
                button => button.visible && button.y + button.height >= buttons.height ? button.x + button.width : 0))
            readonly property bool hasRoom: end + buttons.spacing + log.width <= width

            width: parent.width
            height: buttons.height + (log.visible && !hasRoom ? buttons.spacing + log.height : 0)

            DecisionButtons {
                id: buttons
                width: parent.width
                queue: card.queue
                entry: card.modelData
            }
            DecisionButton {
                id: log
                x: foot.hasRoom ? parent.width - width : 0
                y: parent.height - height
                visible: card.hasLog
                text: Texts.translate("adminReviewLog")
                icon.name: "fact_check"
                onClicked: card.logWanted()
            }
        }
    }
}
