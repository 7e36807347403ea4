import QtQuick
import Tessellane.Components
import Tessellane.Tasks

// A line of the list. Those of one section lie on a common ground, of which each draws its part.
Item {
    id: entry

    // A TaskListRow.
    required property var modelData
    readonly property var section: modelData.section
    readonly property bool isLast: modelData.isLast

    signal opened(task: var)
    signal menuWanted(listed: var, place: var)
    signal toggled(groupId: string)
    signal groupMenuWanted(section: var, button: Item)

    implicitHeight: place.y + place.height + (isLast ? 12 + 18 : section ? 8 : 10)

    Item {
        width: parent.width
        height: parent.height - (entry.isLast ? 18 : 0)
        visible: entry.modelData.isInSection
        clip: true

        Surface {
            anchors { fill: parent; topMargin: entry.section ? 0 : -radius; bottomMargin: entry.isLast ? 0 : -radius }
            radius: 22
            color: AppColors.panelBackground
            borderWidth: 1
            borderColor: AppColors.border
        }
    }
    Loader {
        id: place
        x: entry.modelData.isInSection ? 12 : 0
        y: entry.section ? 10 : 0
        width: parent.width - 2 * x
        sourceComponent: entry.section ? head : card
    }

    Component {
        id: head
        TaskSectionHead {
            section: entry.section ?? {cancelledIds: []}
            onToggled: entry.toggled(group?.id ?? "")
            onMenuWanted: button => entry.groupMenuWanted(section, button)
        }
    }
    Component {
        id: card
        BeadTaskCard {
            listed: entry.modelData.task ?? {}
            onClicked: entry.opened(task)
            onMenuWanted: place => entry.menuWanted(listed, place)
        }
    }
}
