import QtQuick
import Tessellane.Components

// A day, or none. A press on it opens a calendar.
Column {
    id: field

    // Undefined without one.
    property var day
    property string label
    // What stands there instead.
    property string hint
    property alias text: button.text
    property bool isEmpty: !day
    // Stands below the label, such as chips for the days that are chosen most.
    default property alias shortcuts: shortcuts.data
    // The days that can be chosen, if not the usual ones.
    property var range: ({})

    signal cleared()
    signal chosen(day: date)

    function choose() {
        const {first, last} = range
        const wanted = day ?? new Date()
        Layers.open("Tessellane.Components/DayPicker", Object.assign({
            title: label, day: wanted < first ? first : wanted > last ? last : wanted
        }, range), day => { if (day) chosen(day) })
    }

    spacing: 6

    Label {
        text: field.label
        size: 12
        color: AppColors.textSecondary
    }
    Column {
        id: shortcuts
        width: parent.width
        bottomPadding: 2
        visible: children.length > 0
    }
    Item {
        width: parent.width
        height: 52

        BareButton {
            id: button
            anchors.fill: parent
            focusRadius: 12
            hoverEnabled: true
            text: field.day ? PlainTimes.day(field.day) : field.hint
            Accessible.description: field.label
            Accessible.role: Accessible.ButtonMenu
            background: FieldFrame { hovered: button.hovered }
            contentItem: Label {
                leftPadding: 16
                text: button.text
                size: 16
                color: field.isEmpty ? AppColors.textSecondary : AppColors.textPrimary
            }
            onClicked: field.choose()
        }
        Icon {
            anchors { right: parent.right; rightMargin: 14; verticalCenter: parent.verticalCenter }
            visible: field.isEmpty
            name: "calendar_month"
            size: 20
            color: AppColors.textSecondary
        }
        IconButton {
            anchors { right: parent.right; rightMargin: 4; verticalCenter: parent.verticalCenter }
            visible: !field.isEmpty
            icon.name: "close"
            iconSize: 20
            text: Texts.translate("beadTaskClearPlanDate")
            onClicked: {
                if (activeFocus)
                    button.forceActiveFocus() // this one goes
                field.cleared()
            }
        }
    }
}
