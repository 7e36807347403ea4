import QtQuick
import Tessellane.Components
import Tessellane.People

// The first steps, the check-in, and the tasks of one of three tabs.
Column {
    id: lists

    required property TaskCenter center
    // A TaskCenterData.
    readonly property var tasks: Rewards.tasks.value
    readonly property var tabs: [tasks.daily, tasks.weekly, tasks.achievements]
    readonly property bool showsAchievements: bar.current === 2

    spacing: 12

    Component {
        id: checkin
        CheckinCard { center: lists.center }
    }
    Component {
        id: waiting
        RewardsSkeleton { heights: [202] }
    }

    Loader {
        width: parent.width
        active: lists.center.showsBeginner(lists.tasks)
        visible: active
        sourceComponent: BeginnerCard {
            tasks: lists.tasks.beginner
            bundle: lists.center.beginnerBundle(lists.tasks)
            center: lists.center
        }
    }
    Loader {
        width: parent.width
        active: Boolean(Rewards.checkin.value) || Rewards.checkin.loading
        visible: active
        sourceComponent: Rewards.checkin.value ? checkin : waiting
    }
    Item { width: 1; height: 1 }
    PageTabs {
        id: bar
        width: parent.width
        labels: ["taskCenterDaily", "taskCenterWeekly", "taskCenterAchievement"].map(key => Texts.translate(key))
        icons: ["today", "date_range", "emoji_events"]
        counts: lists.tabs.map(tasks => tasks.filter(task => task.claimable).length)
    }
    Row {
        anchors.horizontalCenter: parent.horizontalCenter
        visible: !lists.showsAchievements && lists.tabs[bar.current].length > 0
        spacing: 5

        Icon {
            anchors.verticalCenter: parent.verticalCenter
            name: "schedule"
            size: 14
            color: AppColors.textSecondary
        }
        Label {
            text: Texts.translate(bar.current === 0 ? "taskCenterResetDaily" : "taskCenterResetWeekly")
            size: 12
            font.weight: 600
            color: AppColors.textSecondary
        }
    }
    Repeater {
        model: TaskRows {
            order: lists.showsAchievements ? TaskRows.ByGroup : TaskRows.ClaimableFirst
            tasks: lists.tabs[bar.current]
        }
        TaskCard { width: parent?.width ?? 0; center: lists.center }
    }
    EmptyStateView {
        width: parent.width
        topPadding: 24
        visible: lists.tabs[bar.current].length === 0
        icon: "checklist"
        title: Texts.translate("taskCenterEmpty")
    }
}
