import QtQuick
import Tessellane.Components
import Tessellane.Library
import Tessellane.Tasks

// The pictures that the user makes of real beads: what is planned, begun and done.
FocusScope {
    id: page

    readonly property string title: Texts.translate("beadTaskTitle")
    readonly property real margin: Metrics.margin(width, Metrics.Whole)
    readonly property real endMargin: Metrics.endMargin(width, Metrics.Broad)

    function openTask(id: string) { Router.push("toolBeads", {taskId: id}) }

    function showMenu(listed: var, place: var) {
        const task = listed.task
        const doing = {
            requirement: () => Requirements.show([task.id]),
            calculator: () => Requirements.openCalculator(task.id),
            homework: () => Router.push("homeworkSubmit", {
                artworkId: task.sourceArtworkCloudId,
                title: task.sourceArtworkName,
                taskId: task.id
            }),
            cancel: () => changes.cancel([task.id]),
            restore: () => changes.restore([task.id]),
            move: () => page.moveTask(task),
            edit: () => page.editTask(task),
            remove: () => page.removeTask(listed)
        }
        Layers.open("Tessellane.Tasks/TaskMenuSheet", Object.assign({listed}, place), action => doing[action]?.())
    }
    function moveTask(task: var) {
        const current = task.groupId ?? ""
        Layers.open("Tessellane.Tasks/GroupPickerSheet", {groups: tasks.groups, current},
                    group => { if (group !== undefined && group !== current) changes.moveToGroup(task.id, group) })
    }
    function editTask(task: var) {
        Layers.open("Tessellane.Tasks/TaskEditDialog", {task}, answer => {
            if (answer)
                changes.edit(task.id, answer.title, answer.note, answer.plannedAt ?? new Date(NaN))
        })
    }
    function removeTask(listed: var) {
        Layers.confirm({
            title: Texts.translate("beadTaskDeleteAction"),
            message: Texts.translate("assetsDeleteConfirm", {name: listed.name}),
            confirmLabel: Texts.translate("editorDelete"),
            destructive: true
        }, () => changes.remove([listed.task.id]))
    }

    focus: true
    clip: above.y < 0
    Keys.onPressed: event => {
        event.accepted = event.matches(StandardKey.Find)
        if (event.accepted)
            head.startSearch()
    }

    BeadTaskList {
        id: tasks
        onRestarted: list.showStart()
        onAdded: row => list.showCard(row)
    }
    TaskChanges { id: changes }
    GroupActions { id: groups; tasks: tasks; changes: changes }

    TaskDecorations { anchors.fill: parent; opacity: Theme.decoration }

    FoldingHead {
        id: above
        z: 1
        width: parent.width
        height: foldingHeight
        foldingHeight: head.height + 12
        list: list
        isHeld: head.isTyping

        TaskListHead {
            id: head
            x: page.margin
            width: parent.width - x - page.endMargin
            tasks: tasks
            onGroupsWanted: Layers.open("Tessellane.Tasks/GroupManagerSheet", {tasks, actions: groups})
        }
    }
    FocusScope {
        id: below
        focus: true
        anchors { fill: parent; topMargin: above.y + above.height }
        clip: true

        PagedListView { // lies below the head, too, so that nothing moves when that does
            id: list
            y: -below.y
            width: below.width
            height: page.height
            focus: true
            margin: page.margin
            endMargin: page.endMargin
            topPadding: above.height + 10
            bottomPadding: tasks.todayCount > 0 ? 100 : Metrics.footMargin // for the button
            covered: below.y
            list: tasks.rows

            delegate: TaskListEntry {
                onOpened: task => page.openTask(task.id)
                onMenuWanted: (listed, place) => page.showMenu(listed, place)
                onToggled: groupId => tasks.toggleSection(groupId)
                onGroupMenuWanted: (section, button) => groups.showMenu(section, button)
            }
            footer: TaskListFooter {}
            emptyView: Loader {
                sourceComponent: tasks.isNarrowed || tasks.counts.cancelled > 0 ? nothingFound : nothingYet

                Component {
                    id: nothingFound
                    NothingFound {
                        readonly property bool isSearched: tasks.search.trim() !== ""

                        title: Texts.translate("beadTaskEmpty")
                        message: isSearched ? Texts.translate("beadTaskEmptyFilterHint") : ""
                        actionText: isSearched ? ""
                            : Texts.translate(tasks.isNarrowed ? "beadTaskShowAll" : "beadTaskShowCancelled")
                        onAction: {
                            const status = tasks.isNarrowed ? "all" : "cancelled"
                            tasks.group = ""
                            tasks.status = status
                        }
                    }
                }
                Component {
                    id: nothingYet
                    PictureMessage {
                        picture: "task_sleep_cat"
                        pictureSize: 150
                        decorations: [
                            RotatedDecoration {
                                sticker: "task_deco_heart_pink"
                                x: 0.04 * parent.width
                                y: 0.13 * parent.width
                                size: 0.12 * parent.width
                            },
                            RotatedDecoration {
                                sticker: "task_deco_star"
                                x: 0.81 * parent.width
                                y: 0.09 * parent.width
                                size: 0.13 * parent.width
                            }
                        ]
                        room: list.height - list.topPadding - list.bottomPadding
                        title: Texts.translate("beadTaskEmptyTitle")
                        message: Texts.translate("beadTaskEmptySubtitle")
                        actionText: Texts.translate("beadTaskFromArtwork")
                        onAction: TaskCreation.createFromLibrary()
                    }
                }
            }
        }
    }
    TodayButton {
        anchors { right: parent.right; rightMargin: 20; bottom: parent.bottom; bottomMargin: 24 }
        visible: tasks.todayCount > 0
        tasks: tasks
        onClicked: Layers.open("Tessellane.Tasks/TodayPanel", {parent: this, tasks},
                               taskId => { if (taskId) page.openTask(taskId) })
    }
}
