import QtQuick
import QtQuick.Layouts
import Tessellane.Components
import Tessellane.Tasks

// Lets the user choose open tasks.
FocusScope {
    id: picker

    required property RequirementCalculator calculator
    readonly property var chosen: calculator.chosen

    function chooseGroup(button: Item) {
        const {group, groups, ungrouped} = calculator
        Layers.open("Tessellane.Components/PopupMenu", {
            parent: button,
            entries: [{value: "", label: Texts.translate("beadRequirementAllGroups"), checked: group === ""},
                      ...groups.map(each => ({value: each.id, label: each.name, checked: group === each.id})),
                      {value: ungrouped, label: Texts.translate("beadUngrouped"), checked: group === ungrouped}]
        }, chosen => { if (chosen !== undefined) calculator.group = chosen })
    }

    ColumnLayout {
        anchors.fill: parent
        spacing: 4

        SearchInputField {
            Layout.fillWidth: true
            Layout.margins: 16
            Layout.topMargin: 4
            Layout.bottomMargin: 4
            placeholderText: Texts.translate("beadRequirementSearchTask")
            onTextChanged: picker.calculator.search = text
        }
        RowLayout {
            Layout.leftMargin: 16
            Layout.rightMargin: 8
            spacing: 7

            Flow {
                Layout.fillWidth: true
                spacing: 7

                Repeater {
                    model: ["", "todo", "doing"]

                    ChoiceChip {
                        required property string modelData
                        readonly property var counts: picker.calculator.counts
                        readonly property int count: modelData ? counts[modelData] ?? 0
                                                               : (counts.todo ?? 0) + (counts.doing ?? 0)

                        text: (modelData ? TaskStatus.label(modelData) : Texts.translate("communityTabAll"))
                              + " " + count
                        selected: picker.calculator.status === modelData
                        onClicked: picker.calculator.status = modelData
                    }
                }
            }
            IconButton {
                id: groupButton
                icon.name: "folder_open"
                color: picker.calculator.group ? AppColors.accent : AppColors.textSecondary
                text: Texts.translate("beadRequirementGroupFilter")
                onClicked: picker.chooseGroup(groupButton)
            }
        }
        RowLayout {
            Layout.leftMargin: 16
            Layout.rightMargin: 8
            spacing: 0

            Label {
                Layout.fillWidth: true
                text: Texts.translate("beadRequirementSelectedItems", {count: picker.chosen.length})
                size: 13
                color: AppColors.textSecondary
                wrapMode: Text.Wrap
            }
            TextButton {
                text: Texts.translate("beadRequirementSelectAllVisible")
                enabled: picker.calculator.tasks.content === PagedList.Items
                onClicked: picker.calculator.chooseAllShown()
            }
            TextButton {
                visible: picker.chosen.length > 0
                text: Texts.translate("beadRequirementClearSelection")
                onClicked: picker.calculator.clear()
            }
        }
        PagedListView {
            Layout.fillWidth: true
            Layout.fillHeight: true
            focus: true
            margin: 16
            gap: 10
            topPadding: 4
            bottomPadding: 90
            list: picker.calculator.tasks
            delegate: RequirementTaskCard {
                isChosen: picker.chosen.includes(modelData.id)
                onClicked: picker.calculator.toggle(modelData.id)
            }
            emptyView: EmptyStateView {
                icon: "checklist"
                title: Texts.translate("beadRequirementNoTasks")
            }
        }
    }
}
