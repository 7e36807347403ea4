import QtQuick
import QtQuick.Layouts
import Tessellane.Components

// How many beads of a colour were used and came in.
Item {
    id: row

    // A BeadMovement.
    required property var modelData
    property bool showsBrand: false

    implicitHeight: content.height + 20

    RowLayout {
        id: content
        anchors { left: parent.left; right: parent.right; verticalCenter: parent.verticalCenter }
        spacing: 12

        Swatch { size: 30; radius: 9; color: row.modelData.hex || AppColors.panelBackground }
        ColumnLayout {
            spacing: 2

            RowLayout {
                spacing: 8

                Label { text: row.modelData.code; size: 13.5; font.weight: 800 }
                Label {
                    Layout.fillWidth: true
                    text: [row.modelData.name, row.showsBrand ? row.modelData.brand : ""].filter(name => name !== "").join(" · ")
                    size: 11
                    color: AppColors.textSecondary
                    elide: Text.ElideRight
                }
            }
            Label {
                Layout.fillWidth: true
                text: [["beadStockLedgerCurrent", row.modelData.quantity],
                       ["beadStockLedgerConsumed", row.modelData.consumed],
                       ["beadStockLedgerRestocked", row.modelData.restocked]]
                    .map(([key, count]) => Texts.translate(key, {count})).join(" · ")
                size: 12
                color: AppColors.textSecondary
                wrapMode: Text.Wrap
            }
        }
        ColumnLayout {
            spacing: 2

            Label {
                Layout.alignment: Qt.AlignRight
                text: "-" + Texts.formatThousands(row.modelData.consumed)
                size: 12.5
                font.weight: 700
                color: AppColors.warning
            }
            Label {
                Layout.alignment: Qt.AlignRight
                text: "+" + Texts.formatThousands(row.modelData.restocked)
                size: 12.5
                font.weight: 700
                color: AppColors.accent
            }
        }
    }
    Divider { anchors.bottom: parent.bottom; width: parent.width; opacity: 0.7 }
}
