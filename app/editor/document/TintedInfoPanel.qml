import QtQuick
import QtQuick.Layouts
import Tessellane.Components

// A fact in a pale tone of the main colour, with what can be done about it behind.
Surface {
    id: panel

    default property alias actions: row.data
    property alias symbol: icon.name
    property alias text: label.text
    property alias label: label

    implicitHeight: Math.max(row.implicitHeight + 16, 44)
    radius: 12
    color: AppColors.accentSoft

    RowLayout {
        id: row
        anchors { fill: parent; leftMargin: 12; rightMargin: 12 }
        spacing: 10

        Icon { id: icon; size: 20; color: AppColors.accentStrong }
        Label { id: label; Layout.fillWidth: true; size: 13; wrapMode: Text.Wrap }
    }
}
