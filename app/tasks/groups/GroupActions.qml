import QtQuick
import Tessellane.Components
import Tessellane.Tasks

// What the user can do with a group of bead tasks. Each asks what it must know.
QtObject {
    id: actions

    required property BeadTaskList tasks
    required property TaskChanges changes

    function askName(group: var, named: var) {
        Layers.open("Tessellane.Tasks/GroupNameDialog", {group, groups: tasks.groups},
                    answer => { if (answer) named(answer) })
    }
    function add() { askName(undefined, answer => changes.addGroup(answer.name, answer.note)) }
    function rename(group: var) { askName(group, answer => changes.renameGroup(group.id, answer.name, answer.note)) }

    function remove(group: var) {
        Layers.confirm({
            title: Texts.translate("beadTaskDeleteGroup"),
            message: Texts.translate("beadTaskDeleteGroupConfirm", {name: group.name}),
            confirmLabel: Texts.translate("editorDelete"),
            destructive: true
        }, () => changes.removeGroup(group.id))
    }

    // Those of a TaskSection.
    function cancelAll(section: var) {
        const count = section.openIds.length
        Layers.confirm({
            title: Texts.translate("beadTaskBatchCancel"),
            message: Texts.translate("beadTaskCancelGroupConfirm", {name: section.group.name, count}),
            confirmLabel: Texts.translate("beadTaskBatchCancel")
        }, () => changes.cancel(section.openIds))
    }
    function restoreAll(section: var) {
        const count = section.cancelledIds.length
        const name = section.group?.name ?? Texts.translate("beadUngrouped")
        Layers.confirm({
            title: Texts.translate("beadTaskBatchRestore"),
            message: Texts.translate("beadTaskRestoreGroupConfirm", {name, count}),
            confirmLabel: Texts.translate("beadTaskBatchRestore")
        }, () => changes.restore(section.cancelledIds))
    }
    function removeAll(section: var) {
        const count = section.taskCount + section.cancelledIds.length
        Layers.confirm({
            title: Texts.translate("beadTaskDeleteGroupWithTasks"),
            message: Texts.translate("beadTaskDeleteGroupTasksConfirm", {name: section.group.name, count}),
            confirmLabel: Texts.translate("editorDelete"),
            destructive: true
        }, () => changes.removeGroupWithTasks(section.group.id))
    }

    // Those without a group can only be restored together.
    function showMenu(section: var, button: Item) {
        const hasGroup = Boolean(section.group)
        const entries = [
            {value: "rename", icon: "edit", label: Texts.translate("assetsRename"), hidden: !hasGroup},
            {value: "cancelAll", icon: "block", label: Texts.translate("beadTaskBatchCancel"),
             hidden: !hasGroup || section.openIds.length === 0},
            {value: "restoreAll", icon: "restore", label: Texts.translate("beadTaskBatchRestore"),
             hidden: section.cancelledIds.length === 0},
            {value: "remove", icon: "drive_file_move", label: Texts.translate("beadTaskDeleteGroupMove"),
             hidden: !hasGroup},
            {value: "removeAll", icon: "delete_forever", label: Texts.translate("beadTaskDeleteGroupWithTasks"),
             destructive: true, hidden: !hasGroup || section.taskCount + section.cancelledIds.length === 0}
        ]
        Layers.open("Tessellane.Components/PopupMenu",
                    {parent: button, entries: entries.filter(entry => !entry.hidden)}, action => {
            if (action)
                actions[action](action === "rename" || action === "remove" ? section.group : section)
        })
    }
}
