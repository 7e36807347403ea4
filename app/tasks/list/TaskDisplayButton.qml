import QtQuick
import Tessellane.Components
import Tessellane.Tasks

// Lets the user see the tasks in sections by group, or in one list, which may be that of one group.
IconButton {
    id: button

    required property BeadTaskList tasks

    function groupEntry(value: string, icon: string, label: string): var {
        return {value, icon, label, checked: tasks.group === value}
    }
    function entries(): var {
        const ways = [
            {value: true, icon: "grid_view", label: Texts.translate("beadTaskDisplayByGroup"),
             checked: tasks.isGrouped},
            {value: false, icon: "list", label: Texts.translate("beadTaskDisplayByCreated"),
             checked: !tasks.isGrouped}
        ]
        return tasks.isGrouped ? ways : ways.concat(
            {divider: true, label: Texts.translate("beadTaskFilterGroup")},
            groupEntry("", "apps", Texts.translate("beadTaskAllGroups")),
            tasks.groups.map(group => groupEntry(group.id, "folder", group.name)),
            groupEntry("__ungrouped__", "folder_off", Texts.translate("beadUngrouped")))
    }

    icon.name: tasks.isGrouped ? "grid_view" : "list"
    iconSize: 20
    color: !tasks.isGrouped && tasks.group !== "" ? AppColors.accent : AppColors.textSecondary
    fillColor: AppColors.noteBackground
    frameColor: AppColors.border
    radius: 12
    text: Texts.translate("beadTaskDisplayMode")
    Accessible.role: Accessible.ButtonMenu
    onClicked: Layers.open("Tessellane.Components/PopupMenu", {parent: button, entries: entries()}, choice => {
        if (typeof choice === "boolean")
            tasks.isGrouped = choice
        else if (choice !== undefined)
            tasks.group = choice
    })
}
