import QtQuick
import Tessellane.Components
import Tessellane.Tasks

// The day that a bead task is planned for, or none. A press on it opens a calendar.
Column {
    id: field

    // Undefined without a plan.
    property var day

    function choose() {
        Layers.open("Tessellane.Tasks/DayPicker", {day: day ?? new Date()}, chosen => { if (chosen) day = chosen })
    }

    spacing: 6

    Label {
        text: Texts.translate("beadTaskPlanDate")
        size: 12
        color: AppColors.textSecondary
    }
    Item {
        width: parent.width
        height: 52

        BareButton {
            id: button
            anchors.fill: parent
            focusRadius: 12
            hoverEnabled: true
            text: field.day ? Qt.formatDate(field.day, "yyyy-MM-dd") : Texts.translate("beadTaskNoPlanDate")
            Accessible.description: Texts.translate("beadTaskPlanDate")
            Accessible.role: Accessible.ButtonMenu
            background: FieldFrame { hovered: button.hovered }
            contentItem: Label { leftPadding: 16; text: button.text; size: 16 }
            onClicked: field.choose()
        }
        Icon {
            anchors { right: parent.right; rightMargin: 14; verticalCenter: parent.verticalCenter }
            visible: !field.day
            name: "calendar_month"
            size: 20
            color: AppColors.textSecondary
        }
        IconButton {
            anchors { right: parent.right; rightMargin: 4; verticalCenter: parent.verticalCenter }
            visible: Boolean(field.day)
            icon.name: "close"
            iconSize: 20
            text: Texts.translate("beadTaskClearPlanDate")
            onClicked: {
                if (activeFocus)
                    button.forceActiveFocus() // this one goes
                field.day = undefined
            }
        }
    }
}
