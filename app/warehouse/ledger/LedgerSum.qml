import QtQuick
import QtQuick.Layouts
import Tessellane.Components
import Tessellane.Warehouse

// What the whole ledger comes to in one respect.
Card {
    id: card

    property string symbol
    property string label
    property alias value: count.value
    property alias unit: count.unit
    property color tone: AppColors.accent

    Layout.fillWidth: true
    Layout.fillHeight: true
    Layout.preferredWidth: 100
    implicitHeight: Math.max(72, content.height + 20)

    Column {
        id: content
        anchors { left: parent.left; right: parent.right; verticalCenter: parent.verticalCenter; margins: 12 }
        spacing: 4

        RowLayout {
            width: parent.width
            spacing: 4

            Icon { visible: card.width >= 120; name: card.symbol; size: 14; color: card.tone }
            Label {
                Layout.fillWidth: true
                text: card.label
                size: 11
                font.weight: 600
                color: AppColors.textSecondary
                wrapMode: Text.Wrap
                shrinks: true
            }
        }
        CountWithUnit { id: count; width: parent.width; size: 20; color: card.tone }
    }
}
