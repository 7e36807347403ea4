import QtQuick
import QtQuick.Layouts
import Tessellane.Community
import Tessellane.Components
import Tessellane.Tasks

// An open task to choose.
PressableCard {
    id: card

    // A CalculatedTask.
    required property var modelData
    property bool isChosen: false
    readonly property var task: modelData.task
    readonly property color tone: TaskStatus.frameColor(task.status)
    readonly property color inkColor: task.status === "doing" ? AppColors.warning : tone
    readonly property string source: task.sourceArtworkName.trim()
    readonly property string facts: [
        task.width > 0 && task.height > 0 && task.width + " × " + task.height,
        task.totalBeads > 0 && Texts.translate("beadRequirementEstimatedBeads", {count: task.totalBeads}),
        task.totalColors > 0 && Texts.translate("editorColorCount", {count: task.totalColors})
    ].filter(fact => fact).join("  |  ")

    focusRadius: 17
    text: task.title.trim() || Texts.translate("beadRequirementUnnamedTask")
    Accessible.role: Accessible.CheckBox
    Accessible.checkable: true
    Accessible.checked: isChosen
    Accessible.description: facts

    contentItem: Surface {
        implicitHeight: content.implicitHeight + 20
        radius: 14
        color: card.isChosen ? AppColors.accentSoft : AppColors.cardBackground
        borderWidth: card.isChosen ? 1.4 : 1
        borderColor: card.isChosen ? AppColors.accent : AppColors.border

        RowLayout {
            id: content
            anchors { left: parent.left; right: parent.right; verticalCenter: parent.verticalCenter; margins: 10 }
            spacing: 12

            TaskThumbnail {
                Layout.preferredWidth: 58
                Layout.preferredHeight: 58
                taskId: card.task.id
                tone: card.tone
            }
            ColumnLayout {
                spacing: 3

                RowLayout {
                    spacing: 6

                    ToneLabel {
                        text: "#" + card.modelData.number
                        textSize: 10.5
                        tone: card.inkColor
                    }
                    Label {
                        Layout.fillWidth: true
                        text: card.text
                        font.weight: 800
                        elide: Text.ElideRight
                    }
                    SelectionCheck {
                        Layout.preferredWidth: 22
                        Layout.preferredHeight: 22
                        radius: 11
                        isSelected: card.isChosen
                    }
                }
                Label {
                    Layout.fillWidth: true
                    visible: text !== ""
                    text: card.facts
                    size: 12
                    color: AppColors.textSecondary
                    elide: Text.ElideRight
                }
                Label {
                    Layout.fillWidth: true
                    visible: text !== "" && !card.text.includes(text)
                    text: card.source
                    size: 12
                    color: AppColors.textSecondary
                    elide: Text.ElideRight
                }
                RowLayout {
                    spacing: 8

                    ToneLabel {
                        text: TaskStatus.label(card.task.status)
                        textSize: 10.5
                        tone: card.inkColor
                    }
                    Label {
                        Layout.fillWidth: true
                        text: card.task.brandName.trim() || card.task.brandKey
                        size: 11.5
                        color: AppColors.textSecondary
                        elide: Text.ElideRight
                    }
                    TaskProgressBar {
                        Layout.preferredWidth: 64
                        implicitHeight: 4
                        tone: card.tone
                        share: card.task.progress()
                    }
                }
            }
        }
    }
}
