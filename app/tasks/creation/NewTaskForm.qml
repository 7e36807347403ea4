import QtQuick
import QtQuick.Layouts
import Tessellane.Components
import Tessellane.Tasks

// Asks how many tasks the user wants of a pattern, and what he plans.
FocusScope {
    id: form

    required property NewTasks creation

    property int count: 1
    property string groupId
    readonly property var groups: creation.groups.value ?? []
    // Another window may have deleted it.
    readonly property var group: groups.find(group => group.id === groupId)

    function dayAfter(days: int): date { return Days.after(new Date(), days) }
    function isPlannedIn(days: int): bool { return dayField.day?.getTime() === dayAfter(days).getTime() }
    function chooseGroup(button: Item) {
        const entries = [{value: "", icon: "folder_off", label: Texts.translate("beadUngrouped"), checked: !group}]
            .concat(groups.map(({id, name}) => ({value: id, icon: "folder", label: name, checked: id === groupId})),
                    {divider: true},
                    {value: "new", icon: "create_new_folder", label: Texts.translate("beadTaskNewGroup")})
        Layers.open("Tessellane.Components/PopupMenu", {parent: button, y: button.height, entries}, id => {
            if (id === "new")
                addGroup()
            else if (id !== undefined)
                groupId = id
        })
    }
    function addGroup() {
        // One with the same name is taken, so there is nothing to compare the name with.
        Layers.open("Tessellane.Tasks/GroupNameDialog", {groups: []},
                    answer => { if (answer) creation.addGroup(answer.name, answer.note) })
    }

    Connections {
        target: form.creation
        function onAddedGroup(id: string) { form.groupId = id }
    }

    ColumnPane {
        anchors.bottomMargin: foot.height
        spacing: 20

        Card {
            width: parent.width
            height: 66

            CheckerBackground {
                id: picture
                x: 12
                y: 12
                width: 42
                height: 42
                radius: 8

                PictureView {
                    anchors.fill: parent
                    radius: 8
                    image: form.creation.picture
                    fit: PictureView.Contain
                    smooth: false
                }
            }
            Column {
                anchors { left: picture.right; right: parent.right; margins: 12; verticalCenter: parent.verticalCenter }
                spacing: 2

                Label {
                    width: parent.width
                    text: form.creation.document.name
                    size: 15
                    font.weight: 700
                    elide: Text.ElideRight
                }
                Label {
                    width: parent.width
                    text: `${form.creation.brandName} · ${form.creation.document.width}×${form.creation.document.height}`
                    size: 12
                    color: AppColors.textSecondary
                    elide: Text.ElideRight
                }
            }
        }
        TextInputField {
            id: titleField
            width: parent.width
            focus: true
            label: Texts.translate("beadTaskNameOptional")
            placeholderText: form.creation.document.name
            lengthLimit: 40
            PersonalText { field: titleField }
        }
        RowLayout {
            width: parent.width
            spacing: 4

            Label {
                Layout.fillWidth: true
                text: Texts.translate("beadTaskCreateCount")
                wrapMode: Text.Wrap
            }
            IconButton {
                icon.name: "remove"
                text: Texts.translate("beadTaskFewer")
                enabled: form.count > 1
                autoRepeat: true
                onClicked: --form.count
            }
            Label {
                Layout.preferredWidth: 84 // for all of them, so that the buttons stay in place
                text: Texts.translate("beadTaskCountUnit", {count: form.count})
                size: 16
                font.weight: 700
                horizontalAlignment: Text.AlignHCenter
            }
            IconButton {
                icon.name: "add"
                text: Texts.translate("beadTaskMore")
                enabled: form.count < 99
                autoRepeat: true
                onClicked: ++form.count
            }
        }
        PlanDayField {
            id: dayField
            width: parent.width

            Flow {
                width: parent.width
                spacing: 4

                Repeater {
                    id: usualDays
                    model: [
                        {days: 0, label: Texts.translate("beadTaskToday")},
                        {days: 3, label: Texts.translate("beadTaskWithin3Days")},
                        {days: (7 - new Date().getDay()) % 7, label: Texts.translate("beadTaskThisWeek")}
                    ]

                    ChoiceChip {
                        required property var modelData

                        text: modelData.label
                        selected: form.isPlannedIn(modelData.days)
                        onClicked: dayField.day = form.dayAfter(modelData.days)
                    }
                }
                ChoiceChip {
                    text: Texts.translate("beadTaskOtherDay")
                    selected: Boolean(dayField.day) && !usualDays.model.some(({days}) => form.isPlannedIn(days))
                    onClicked: dayField.choose()
                }
            }
        }
        Column {
            width: parent.width
            spacing: 6

            Label { text: Texts.translate("beadTaskGroupLabel"); size: 12; color: AppColors.textSecondary }
            BareButton {
                id: groupButton
                width: parent.width
                height: 52
                focusRadius: 12
                hoverEnabled: true
                text: form.group?.name ?? Texts.translate("beadUngrouped")
                Accessible.description: Texts.translate("beadTaskGroupLabel")
                Accessible.role: Accessible.ButtonMenu
                background: FieldFrame { hovered: groupButton.hovered }
                contentItem: Label { leftPadding: 16; rightPadding: 44; text: groupButton.text; size: 16; elide: Text.ElideRight }
                onClicked: form.chooseGroup(this)

                Icon {
                    anchors { right: parent.right; rightMargin: 14; verticalCenter: parent.verticalCenter }
                    name: "expand_more"
                    size: 20
                    color: AppColors.textSecondary
                }
            }
        }
        Column {
            width: parent.width
            spacing: 6

            Label { text: Texts.translate("beadFieldNote"); size: 12; color: AppColors.textSecondary }
            TextBox {
                id: noteField
                width: parent.width
                fewestLines: 2
                lengthLimit: 120
                Accessible.name: Texts.translate("beadFieldNote")
                PersonalText { field: noteField }
            }
        }
    }
    PageFoot {
        id: foot
        text: Texts.translate("beadTaskCreateSummary", {count: form.count})
        loading: form.creation.creating.running
        onClicked: form.creation.create(form.count, titleField.text, noteField.text, dayField.day ?? new Date(NaN),
                                     form.group?.id ?? "")
    }
}
