import QtQuick
import Tessellane.Components

// What is known of the beads in a finished piece.
Flow {
    id: facts

    required property var piece
    readonly property var known: [
        {symbol: "timer", text: piece.spentSeconds > 0
            ? Texts.translate("homeworkElapsed", {duration: PlainTimes.workTime(piece.spentSeconds)}) : ""},
        {symbol: "grid_on", text: piece.totalBeads > 0
            ? Texts.translate("homeworkBeadCount", {count: piece.totalBeads}) : ""},
        {symbol: "palette", text: piece.brandName.trim()}
    ].filter(fact => fact.text)

    visible: known.length > 0
    spacing: 6

    Repeater {
        model: facts.known

        Surface {
            id: fact

            required property var modelData

            width: Math.min(label.x + label.implicitWidth + 10, facts.width)
            height: label.implicitHeight + 8
            radius: height / 2
            color: AppColors.panelBackground

            Icon {
                x: 8
                anchors.verticalCenter: parent.verticalCenter
                name: fact.modelData.symbol
                size: 14
                color: AppColors.textSecondary
            }
            Label {
                id: label
                x: 26
                anchors.verticalCenter: parent.verticalCenter
                width: parent.width - x - 10
                text: fact.modelData.text
                size: 12
                font.weight: 600
                color: AppColors.textSecondary
                elide: Text.ElideRight
            }
        }
    }
}
