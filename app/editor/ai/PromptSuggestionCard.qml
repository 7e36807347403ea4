import QtQuick
import QtQuick.Layouts
import Tessellane.Components
import Tessellane.Editor

// A description for the AI, to be taken.
BareButton {
    id: card

    property string title
    property string style
    required property string prompt

    text: title || prompt
    Accessible.description: [style, prompt].filter(Boolean).join(", ")
    focusRadius: 12 + focusGap
    scheme: AiColors
    hoverEnabled: true

    contentItem: Surface {
        id: box
        implicitHeight: column.implicitHeight + 24
        radius: 12
        color: AiColors.panelBackground
        borderWidth: 1
        borderColor: AiColors.border

        StateLayer { anchors.fill: parent; control: card; pressed: card.down; radius: 12; color: AiColors.textPrimary }
        ColumnLayout {
            id: column
            anchors { left: parent.left; right: parent.right; top: parent.top; margins: 12 }
            spacing: 6

            RowLayout {
                visible: card.title !== "" || card.style !== ""
                spacing: 8

                Label {
                    Layout.fillWidth: true
                    text: card.title
                    font.weight: 700
                    color: AiColors.textPrimary
                    wrapMode: Text.Wrap
                    maximumLineCount: 2
                    elide: Text.ElideRight
                }
                Rectangle {
                    visible: card.style !== ""
                    implicitWidth: style.implicitWidth + 16
                    implicitHeight: 22
                    radius: 11
                    color: AiColors.cardBackground

                    Label { id: style; anchors.centerIn: parent; text: card.style; size: 11; color: AiColors.textSecondary }
                }
            }
            Label {
                Layout.fillWidth: true
                text: card.prompt
                size: 13
                color: AiColors.textSecondary
                wrapMode: Text.Wrap
                maximumLineCount: 6
                elide: Text.ElideRight
            }
            Row {
                Layout.alignment: Qt.AlignRight

                Label { text: Texts.translate("voziruroUse"); size: 13; font.weight: 700; color: AiColors.positive }
                Icon { name: "chevron_right"; size: 18; color: AiColors.positive }
            }
        }
    }
}
