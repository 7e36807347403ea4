import QtQuick
import Tessellane.Components

// Shows how far the user is on the way to a bead task: first the beads, then the task.
Item {
    id: steps

    // 1 or 2.
    required property int current
    // There is room for one of the names.
    readonly property bool isNarrow: width < 480

    implicitHeight: 46

    component Step: Row {
        id: step

        required property int number
        required property string text
        readonly property bool isDone: number < steps.current
        readonly property bool isReached: number <= steps.current

        spacing: 6

        Rectangle {
            anchors.verticalCenter: parent.verticalCenter
            width: 20
            height: 20
            radius: 10
            color: step.isReached ? AppColors.accent : "transparent"
            border.width: step.isReached ? 0 : 1
            border.color: AppColors.border

            Icon {
                anchors.centerIn: parent
                visible: step.isDone
                name: "check"
                size: 14
                color: AppColors.textOnAccent
            }
            Label {
                anchors.centerIn: parent
                visible: !step.isDone
                text: step.number
                size: 12
                font.weight: 700
                color: step.isReached ? AppColors.textOnAccent : AppColors.textSecondary
            }
        }
        Label {
            anchors.verticalCenter: parent.verticalCenter
            width: Math.min(implicitWidth, (steps.width - 130) / (steps.isNarrow ? 1 : 2))
            visible: !steps.isNarrow || step.number === steps.current
            text: step.text
            size: 13
            font.weight: step.number === steps.current ? 700 : 500
            color: step.isReached ? AppColors.accent : AppColors.textSecondary
            elide: Text.ElideRight
            shrinks: true
        }
    }

    Row {
        anchors.centerIn: parent
        spacing: 10

        Step { number: 1; text: Texts.translate("beadAdaptSystem") }
        Rectangle {
            anchors.verticalCenter: parent.verticalCenter
            width: 28
            height: 2
            radius: 1
            color: steps.current > 1 ? Qt.alpha(AppColors.accent, 0.55) : AppColors.border
        }
        Step { number: 2; text: Texts.translate("beadTaskCreate") }
    }
}
