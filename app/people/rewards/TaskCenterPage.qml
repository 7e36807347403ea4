import QtQuick
import Tessellane.Api
import Tessellane.Components
import Tessellane.People

// Where credits come from: tasks, and coming by every day.
RewardsFrame {
    id: page

    readonly property var tasks: Rewards.tasks

    title: Texts.translate("taskCenterTitle")
    subtitle: Texts.translate("taskCenterSubtitle")
    values: [tasks, Rewards.checkin, Credits.balance]

    TaskCenter { id: taskCenter }

    BalanceCard {
        width: parent.width
        caption: Texts.translate("taskCenterBalance")
        onRetry: page.loadAnew()

        Row {
            spacing: 6

            Icon {
                anchors.verticalCenter: parent.verticalCenter
                name: "all_inclusive"
                size: 15
                color: AppColors.textSecondary
            }
            Label {
                text: Texts.translate("taskCenterCreditsNeverExpire")
                size: 12.5
                color: AppColors.textSecondary
            }
        }
    }
    Loader {
        width: parent.width
        sourceComponent: page.tasks.value ? lists : page.tasks.failure ? failed : waiting
    }

    Component {
        id: waiting
        RewardsSkeleton { heights: [150, 150, 44, 84, 84, 84] }
    }
    Component {
        id: failed
        LoadFailedView {
            topPadding: 24
            failure: page.tasks.failure
            onRetry: page.loadAnew()
        }
    }
    Component {
        id: lists
        TaskLists { center: taskCenter }
    }
}
