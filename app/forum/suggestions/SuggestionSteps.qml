import QtQuick
import Tessellane.Components
import Tessellane.Forum

// How far a suggestion has come.
Row {
    id: steps

    required property string status
    readonly property int reached: SuggestionLooks.steps.indexOf(status)

    spacing: 6

    Repeater {
        model: SuggestionLooks.steps

        Column {
            id: step

            required property int index
            required property string modelData
            readonly property bool isReached: index <= steps.reached

            width: (steps.width - 4 * steps.spacing) / 5
            spacing: 6

            Rectangle {
                width: parent.width
                height: 4
                radius: 2
                color: step.isReached ? AppColors.accent : AppColors.border
            }
            Label {
                width: parent.width
                visible: steps.width >= 480 // else there is no room, and the present one stands above
                text: SuggestionLooks.statusText(step.modelData)
                size: 11
                font.weight: step.index === steps.reached ? 700 : 500
                color: step.isReached ? AppColors.accent : AppColors.textSecondary
                horizontalAlignment: Text.AlignHCenter
                shrinks: true
            }
        }
    }
}
