import QtQuick
import QtQuick.Layouts
import Tessellane.Components

// The bar at the top of a page: a way back, the title, and room for actions at the end.
Surface {
    id: bar

    default property alias actions: end.data
    property string title
    property string subtitle

    signal back()

    implicitHeight: Math.max(56, texts.implicitHeight + 16) // a long subtitle takes two lines
    color: AppColors.pageBackground

    RowLayout {
        anchors { fill: parent; leftMargin: 8; rightMargin: 8 }
        spacing: 8

        IconButton {
            icon.name: "arrow_back"
            color: AppColors.textPrimary
            text: Texts.translate("commonBack")
            onClicked: bar.back()
        }
        ColumnLayout {
            id: texts
            spacing: 0

            Label {
                Layout.fillWidth: true
                text: bar.title
                Accessible.role: Accessible.Heading
                size: 20
                font.weight: 700
                elide: Text.ElideRight
                shrinks: true
            }
            Label {
                Layout.fillWidth: true
                visible: text !== ""
                text: bar.subtitle
                size: 12
                leading: 1.25 // so that there is room for two lines
                color: AppColors.textSecondary
                wrapMode: Text.Wrap
                maximumLineCount: 2
                elide: Text.ElideRight
            }
        }
        Row { id: end; spacing: 4 }
    }
}
