import QtQuick
import QtQuick.Layouts
import Tessellane.Components

// A bead of a chart, which can be replaced: {code, color, count, lowConfidence}.
PressableCard {
    id: row

    required property var modelData
    readonly property bool isUncertain: modelData.lowConfidence > 0

    text: Texts.translate("colorReplaceSelectColor", {color: modelData.code})
    focusRadius: 15

    contentItem: Surface {
        implicitHeight: facts.implicitHeight + 20
        radius: 12
        color: AppColors.cardBackground
        borderWidth: 1
        borderColor: row.isUncertain ? AppColors.warning : AppColors.border

        RowLayout {
            id: facts
            x: 12
            y: 10
            width: parent.width - 24
            spacing: 12

            Swatch { size: 36; color: row.modelData.color }
            ColumnLayout {
                spacing: 2

                Label {
                    Layout.fillWidth: true
                    text: row.modelData.code
                    font.weight: 700
                    elide: Text.ElideRight
                }
                Label {
                    Layout.fillWidth: true
                    text: `${row.modelData.color.toUpperCase()} · `
                        + Texts.translate("imageToPixelEstimatedBeads", {count: row.modelData.count})
                    size: 12
                    color: AppColors.textSecondary
                    wrapMode: Text.Wrap
                }
                Label {
                    Layout.fillWidth: true
                    visible: row.isUncertain
                    text: Texts.translate("chartExtractLowConfidence", {count: row.modelData.lowConfidence})
                    size: 12
                    color: AppColors.warning
                    wrapMode: Text.Wrap
                }
            }
            Label {
                text: Texts.translate("colorReplaceApply")
                size: 13
                font.weight: 700
                color: AppColors.accent
            }
        }
    }
}
