import QtQuick
import QtQuick.Layouts
import Tessellane.Ai
import Tessellane.Components

// One of a few designs, a PromptSuggestion.
PressableCard {
    id: card

    required property var modelData
    required property int index
    property bool selected: false
    readonly property string number: String(index + 1).padStart(2, "0")

    text: modelData.title || number
    focusRadius: 17
    Accessible.description: `${modelData.style} ${about.text}`
    Accessible.role: Accessible.RadioButton
    Accessible.checkable: true
    Accessible.checked: selected

    contentItem: Surface {
        implicitHeight: facts.implicitHeight + 28
        radius: 14
        color: card.selected ? AppColors.accentSoft : AppColors.cardBackground
        borderWidth: card.selected ? 1.5 : 1
        borderColor: card.selected || card.hovered ? AppColors.accent : AppColors.border

        RowLayout {
            id: facts
            x: 14
            y: 14
            width: parent.width - 28
            spacing: 12

            Surface {
                implicitWidth: 34
                implicitHeight: 34
                radius: 10
                color: card.selected ? AppColors.accent : AppColors.panelBackground

                Label {
                    anchors.centerIn: parent
                    text: card.number
                    font.weight: 800
                    color: card.selected ? AppColors.textOnAccent : AppColors.textPrimary
                }
            }
            ColumnLayout {
                spacing: 4

                RowLayout {
                    visible: Boolean(card.modelData.title || card.modelData.style)
                    spacing: 8

                    Label {
                        Layout.fillWidth: true
                        Layout.maximumWidth: Math.ceil(implicitWidth)
                        text: card.text
                        size: 15
                        font.weight: 800
                        color: card.selected ? AppColors.accentStrong : AppColors.textPrimary
                        elide: Text.ElideRight
                    }
                    StyleTag { text: card.modelData.style }
                }
                Label {
                    id: about
                    Layout.fillWidth: true
                    visible: text !== ""
                    text: card.modelData.summary || card.modelData.prompt
                    size: 13
                    color: AppColors.textSecondary
                    wrapMode: Text.Wrap
                    maximumLineCount: 2
                    elide: Text.ElideRight
                }
            }
            Icon {
                name: card.selected ? "check_circle" : "radio_button_unchecked"
                size: 22
                color: card.selected ? AppColors.accent : AppColors.textSecondary
            }
        }
    }
}
