import QtQuick
import QtQuick.Layouts
import Tessellane.Components
import Tessellane.People

// The first steps of a new user, and what all of them bring together.
Card {
    id: card

    // RewardTasks.
    required property var tasks
    // Another one for all of them, if any.
    required property var bundle
    required property TaskCenter center
    readonly property int claimed: tasks.filter(task => task.claimed).length

    implicitHeight: column.height + 32
    radius: 20
    borderColor: tasks.some(task => task.claimable) ? AppColors.accent : AppColors.border

    Column {
        id: column
        x: 18
        y: 16
        width: parent.width - 2 * x
        spacing: 12

        TaskHead {
            width: parent.width
            symbol: "school"
            text: Texts.translate("taskCenterBeginner")
            chip: RewardChip { symbol: "flag"; text: card.claimed + "/" + card.tasks.length }
        }
        RewardProgress {
            width: parent.width
            share: card.claimed / card.tasks.length
        }
        Repeater {
            model: TaskRows { tasks: card.tasks }
            BeginnerTask { width: parent?.width ?? 0; center: card.center }
        }
        Loader {
            width: parent.width
            active: Boolean(card.bundle)
            visible: active
            sourceComponent: Column {
                spacing: 12

                Divider { width: parent.width }
                RowLayout {
                    width: parent.width
                    spacing: 10

                    Icon { name: "emoji_events"; size: 22; color: AppColors.warning }
                    Label {
                        Layout.fillWidth: true
                        text: card.bundle.claimed ? Texts.translate("taskCenterBeginnerDone")
                            : Texts.translate("taskCenterBeginnerComplete", {count: card.bundle.reward})
                        font.weight: 700
                        color: card.bundle.claimable ? AppColors.textPrimary : AppColors.textSecondary
                        wrapMode: Text.Wrap
                    }
                    RewardChip {
                        visible: !card.bundle.claimed && !card.bundle.claimable
                        text: "+" + card.bundle.reward
                    }
                    TaskButton {
                        visible: card.bundle.claimed || card.bundle.claimable
                        task: card.bundle
                        center: card.center
                    }
                }
            }
        }
    }
}
