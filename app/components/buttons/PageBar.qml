import QtQuick
import QtQuick.Layouts
import Tessellane.Components

// The bar at the top of a page: a way back, the title, and room for actions at the end.
Surface {
    id: bar

    default property alias actions: end.data
    property string title
    property string subtitle
    // It begins where the content of the page does.
    property bool hasLargeTitle: false
    property real contentMargin: 0

    signal back()

    // A subtitle may take two lines.
    implicitHeight: Math.max(56, (hasLargeTitle ? largeTitle : texts).implicitHeight + 16)
    color: AppColors.pageBackground

    RowLayout {
        id: row

        readonly property int level: bar.hasLargeTitle ? Qt.AlignTop : Qt.AlignVCenter

        anchors { fill: parent; leftMargin: Ground.onPaper ? 16 : 8; rightMargin: 8 }
        anchors.topMargin: bar.hasLargeTitle ? 8 : 0
        spacing: 8

        IconButton {
            Layout.alignment: row.level
            icon.name: "arrow_back"
            iconSize: Ground.onPaper ? 20 : 24
            color: AppColors.textPrimary
            fillColor: Ground.onPaper ? AppColors.noteBackground : "transparent"
            frameColor: Ground.onPaper ? AppColors.border : "transparent"
            glowColor: Ground.onPaper ? AppColors.cardShadow : "transparent"
            text: Texts.translate("commonBack")
            onClicked: bar.back()
        }
        ColumnLayout {
            id: texts
            visible: !bar.hasLargeTitle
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
        Loader {
            id: largeTitle
            Layout.fillWidth: true
            Layout.alignment: row.level
            Layout.leftMargin: Math.max(4, bar.contentMargin - 64)
            active: bar.hasLargeTitle
            visible: active
            sourceComponent: DecoratedHeroHeader {
                title: bar.title
                subtitle: bar.subtitle
                RotatedDecoration { sticker: "task_deco_heart_pink"; size: Metrics.width >= 900 ? 24 : 20 }
            }
        }
        Row { id: end; Layout.alignment: row.level; spacing: 4 }
    }
}
