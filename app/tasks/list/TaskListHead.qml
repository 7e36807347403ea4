import QtQuick
import QtQuick.Layouts
import Tessellane.Components
import Tessellane.Library
import Tessellane.Tasks

// What stands above the tasks: how many there are, the search, and which of them are shown.
ColumnLayout {
    id: head

    required property BeadTaskList tasks
    readonly property bool isWide: Metrics.width >= 900
    readonly property alias isTyping: field.activeFocus

    signal groupsWanted()

    function startSearch() { field.forceActiveFocus() }

    spacing: 12

    DecoratedHeroHeader {
        Layout.fillWidth: true
        Layout.topMargin: Metrics.isWideLayout ? 16 : 10
        Layout.rightMargin: cat.bodyWidth
        Layout.bottomMargin: 2
        title: Texts.translate("beadTaskTitle")
        subtitle: Texts.translate("beadTaskPageSubtitle")

        RotatedDecoration { sticker: "task_deco_heart_pink"; size: head.isWide ? 24 : 20 }
    }
    TaskCountsBar {
        id: stats
        Layout.fillWidth: true
        counts: head.tasks.counts
        status: head.tasks.status
        onChosen: status => head.tasks.status = status

        LyingCat {
            id: cat
            visible: head.tasks.counts.all + head.tasks.counts.cancelled > 0 // else it sleeps below
            anchors { right: parent.right; rightMargin: 12; bottom: parent.top; bottomMargin: -10 }
        }
    }
    RowLayout {
        spacing: 8

        SearchInputField {
            id: field
            Layout.fillWidth: true
            placeholderText: Texts.translate("beadTaskSearchHint")
            onTextChanged: head.tasks.search = text

            // The search also ends for a new task.
            Binding { target: field; property: "text"; value: head.tasks.search }
        }
        RoundTool {
            visible: !head.isWide
            icon.name: "calculate"
            text: Texts.translate("beadRequirementCalculator")
            onClicked: Requirements.openCalculator("")
        }
        RoundTool {
            icon.name: "folder_copy"
            text: Texts.translate("beadTaskGroupManage")
            onClicked: head.groupsWanted()
        }
        RoundTool {
            isMain: Metrics.isWideLayout // else there is the one that creates anything
            icon.name: "add"
            text: Texts.translate("beadTaskFromArtwork")
            onClicked: TaskCreation.createFromLibrary()
        }
    }
    RowLayout {
        spacing: 8

        Flickable {
            id: view
            Layout.fillWidth: true
            Layout.margins: -3 // for the ring of the keyboard
            Layout.leftMargin: -tabs.leftPadding
            Layout.rightMargin: -tabs.leftPadding
            implicitHeight: tabs.height
            contentWidth: tabs.width
            boundsBehavior: Flickable.StopAtBounds
            clip: contentWidth > width

            SidewaysWheel { id: wheel; flickable: view } // reveals a bit of what comes next, too

            Row {
                id: tabs
                padding: 3
                leftPadding: head.isWide ? padding : head.x // to the window's edges, where one sees that it goes on
                rightPadding: leftPadding
                spacing: Metrics.isWideLayout ? 8 : 6

                Repeater {
                    model: ["all"].concat(TaskStatus.order)

                    TaskTab {
                        required property string modelData

                        visible: modelData !== "cancelled" || count > 0 || selected
                        status: modelData
                        count: head.tasks.counts[modelData]
                        selected: head.tasks.status === modelData
                        onClicked: {
                            head.tasks.status = modelData
                            wheel.reveal(this, 24)
                        }
                        onActiveFocusChanged: if (activeFocus) wheel.reveal(this, 24)
                    }
                }
                TaskDisplayButton {
                    visible: !head.isWide // beside the tabs it would leave them no room
                    implicitWidth: 36
                    implicitHeight: 36
                    tasks: head.tasks
                    onActiveFocusChanged: if (activeFocus) wheel.reveal(this, 24)
                }
            }
        }
        OutlinedButton {
            visible: head.isWide
            implicitHeight: 34
            horizontalPadding: 20
            textSize: 13
            fillColor: AppColors.noteBackground
            icon.name: "calculate"
            text: Texts.translate("beadRequirementCalculator")
            onClicked: Requirements.openCalculator("")
        }
        TaskDisplayButton { visible: head.isWide; tasks: head.tasks }
    }
}
