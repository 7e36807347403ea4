import QtQuick
import Tessellane.Components
import Tessellane.People

// A bead for every day on which the user has come by.
Card {
    id: card

    required property TaskCenter center
    // A CheckinStatus.
    readonly property var status: Rewards.checkin.value
    readonly property var rewards: status.rewards.length > 0 ? status.rewards : [3, 3, 5, 5, 8, 8, 18]

    implicitHeight: column.height + 32
    radius: 20

    Column {
        id: column
        x: 18
        y: 16
        width: parent.width - 2 * x
        spacing: 14

        TaskHead {
            width: parent.width
            symbol: "event_available"
            text: Texts.translate("taskCenterCheckin")
            chip: RewardChip {
                symbol: "local_fire_department"
                text: Texts.translate("taskCenterStreak", {count: card.status.streak})
            }
        }
        Row {
            width: parent.width

            Repeater {
                model: card.rewards.length
                CheckinDay {
                    width: parent.width / card.rewards.length
                    reward: card.rewards[index] ?? 0
                    done: card.status.checkedToday && index < card.status.cycleDay
                    current: !card.status.checkedToday && index + 1 === card.status.cycleDay
                }
            }
        }
        FilledButton {
            width: parent.width
            implicitHeight: 44
            enabled: !card.status.checkedToday
            loading: Rewards.underWay.includes("")
            icon.name: card.status.checkedToday ? "check_circle" : "event_available"
            text: Texts.translate(card.status.checkedToday ? "taskCenterCheckedIn" : "taskCenterCheckinAction")
            textSize: 15
            textWeight: 700
            onClicked: card.center.checkIn()
        }
    }
}
