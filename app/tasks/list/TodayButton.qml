import QtQuick
import Tessellane.Components
import Tessellane.Tasks

// Floats above the list while something is planned for today or late.
Pressable {
    id: button

    required property BeadTaskList tasks

    text: Texts.translate("beadTaskTodayTodo")
    focusRadius: 30
    hoverEnabled: true
    Accessible.role: Accessible.ButtonMenu

    contentItem: Surface {
        implicitWidth: 54
        implicitHeight: 54
        radius: 27
        color: AppColors.accent
        shadows: Shadow { color: AppColors.cardShadow; y: 4; blur: 12 }

        Icon {
            anchors.centerIn: parent
            name: "event_note"
            size: 24
            color: AppColors.textOnAccent
        }
        CountBadge {
            anchors { right: parent.right; top: parent.top; margins: -5 }
            implicitHeight: 22
            textSize: 11
            count: button.tasks.todayCount
            color: button.tasks.isLate ? "#CC2B2B" : "#6A4AE6"
            border { width: 1.5; color: AppColors.noteBackground }
        }
    }

    Hint { text: button.text; shown: button.hovered || button.visualFocus }
}
