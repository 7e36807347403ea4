import QtQuick
import Tessellane.Components
import Tessellane.People

// Gets the reward of a task, or leads to where the task can be done.
LabelledButton {
    id: button

    required property var task
    required property TaskCenter center
    readonly property bool finished: task.claimable || task.progress >= task.target
    readonly property bool isNarrow: Metrics.width < 480

    implicitWidth: isNarrow ? 88 : 104 // they stand below each other
    implicitHeight: 34
    horizontalPadding: 10
    enabled: !task.claimed
    loading: Rewards.underWay.includes(task.code)
    icon.name: task.claimed && !isNarrow ? "check" : ""
    text: Texts.translate(task.claimed ? "taskCenterClaimed" : finished ? "taskCenterClaim" : "taskCenterGo")
    textSize: 13
    textWeight: 700
    isMain: finished && !task.claimed
    fillColor: isMain ? color : task.claimed ? "transparent" : AppColors.accentSoft
    inkColor: isMain ? "white" : AppColors.accentStrong
    Accessible.description: task.title
    onClicked: finished ? center.claim(task) : center.open(task)
}
