import QtQuick
import QtQuick.Layouts
import Tessellane.Components

// A colour of the pattern and the one that takes its place, to choose another one.
ChoiceRow {
    id: row

    required property var mapping

    horizontalPadding: 12
    verticalPadding: 8
    radius: 10
    text: `${mapping.sourceCode} → ${mapping.targetCode}`

    component Code: Label {
        Layout.fillWidth: true
        Layout.preferredWidth: 60
        size: 13
        wrapMode: Text.Wrap
        maximumLineCount: 2
        elide: Text.ElideRight
    }

    contentItem: RowLayout {
        spacing: 10

        Swatch { size: 28; color: row.mapping.sourceColor }
        Code { text: row.mapping.sourceCode }
        Icon { name: "arrow_forward"; size: 18; color: AppColors.textSecondary }
        Swatch { size: 28; color: row.mapping.targetColor }
        Code { text: row.mapping.targetCode; font.weight: 700 }
        Surface {
            visible: row.mapping.manual
            implicitWidth: badge.width + 14
            implicitHeight: 22
            radius: 7
            color: AppColors.accentSoft

            Label {
                id: badge
                anchors.centerIn: parent
                text: Texts.translate("beadManual")
                size: 11
                font.weight: 700
                color: AppColors.accent
            }
        }
        Icon { name: "edit"; size: 18; color: AppColors.textSecondary }
    }
}
