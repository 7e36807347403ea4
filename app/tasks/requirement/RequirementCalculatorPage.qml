import QtQuick
import QtQuick.Layouts
import Tessellane.Components
import Tessellane.Tasks

// Adds up what the tasks that the user chooses still need: beside them, or on a page of its own in a narrow window.
Page {
    id: page

    property string taskId
    readonly property bool isWide: width >= 900
    readonly property int chosenCount: calculator.chosen.length

    title: Texts.translate("beadRequirementCalculator")
    subtitle: Texts.translate("beadRequirementCalculatorSubtitle")
    Component.onCompleted: if (taskId) calculator.choose(taskId)

    RequirementCalculator { id: calculator; isWide: page.isWide }

    RequirementPicker {
        anchors { left: parent.left; top: parent.top; bottom: page.isWide ? parent.bottom : bar.top }
        width: page.isWide ? 380 : parent.width
        focus: true
        calculator: calculator
    }
    Item {
        id: bar
        anchors { left: parent.left; right: parent.right; bottom: parent.bottom }
        height: 72
        visible: !page.isWide

        Divider { width: parent.width }
        RowLayout {
            anchors { fill: parent; leftMargin: 16; rightMargin: 16 }
            spacing: 12

            ColumnLayout {
                spacing: 2

                Label {
                    Layout.fillWidth: true
                    text: Texts.translate("beadRequirementSelectedItems", {count: page.chosenCount})
                    font.weight: 700
                    elide: Text.ElideRight
                    shrinks: true
                }
                Label {
                    Layout.fillWidth: true
                    text: Texts.translate("beadRequirementEstimatedBeads", {count: calculator.chosenBeads})
                    size: 12.5
                    color: AppColors.textSecondary
                    elide: Text.ElideRight
                }
            }
            FilledButton {
                icon.name: "receipt_long"
                text: Texts.translate("beadRequirementView")
                enabled: page.chosenCount > 0
                onClicked: Requirements.show(calculator.chosen)
            }
        }
    }
    Divider { x: 380; height: parent.height; visible: page.isWide }
    Loader {
        anchors { fill: parent; leftMargin: 381 }
        active: page.isWide
        sourceComponent: calculator.stage === RequirementCalculator.Shown ? result : invitation
    }

    Component {
        id: result
        Item {
            Card {
                anchors { fill: parent; margins: 16 }
                radius: 18

                RequirementView {
                    anchors.fill: parent
                    requirement: calculator.requirement
                    onStockWanted: Requirements.showStock()
                }
                GradientProgressBar {
                    anchors { left: parent.left; right: parent.right; top: parent.top; leftMargin: 18; rightMargin: 18 }
                    height: 2
                    visible: Boolean(calculator.requirement.value) && calculator.requirement.loading
                }
            }
        }
    }
    Component {
        id: invitation
        Item {
            readonly property bool isWaiting: calculator.stage === RequirementCalculator.Waiting

            EmptyStateView {
                anchors.centerIn: parent
                width: Math.min(360, parent.width - 40)
                icon: parent.isWaiting ? "calculate" : "checklist"
                title: parent.isWaiting ? Texts.translate("beadRequirementSelectedItems", {count: page.chosenCount})
                                        : Texts.translate("beadRequirementSelectHint")
                subtitle: parent.isWaiting && calculator.hasMany
                    ? Texts.translate("beadRequirementManualCalculateHint") : ""
                actionText: parent.isWaiting ? Texts.translate("beadRequirementCalculate") : ""
                onAction: calculator.calculate()
            }
        }
    }
}
