import QtQuick
import QtQuick.Layouts
import Tessellane.Components
import Tessellane.Folders

// A document to choose: its picture, its name, its size and when it was last changed.
ChoiceRow {
    id: row

    required property var project
    property bool isCurrent: false
    property string remark

    height: implicitHeight
    horizontalPadding: 12
    verticalPadding: 8
    radius: 12
    fill: isCurrent ? AppColors.accentSoft : "transparent"
    text: Texts.patternName(project.name)
    Accessible.description: details.text
    Accessible.checkable: true
    Accessible.checked: isCurrent

    DocumentThumbnail {
        id: thumbnail
        document: row.project
    }

    contentItem: RowLayout {
        spacing: 12

        CheckerBackground {
            implicitWidth: 48
            implicitHeight: 48
            radius: 8

            PictureView {
                anchors.fill: parent
                radius: 8
                image: thumbnail.image
                fit: PictureView.Contain
                smooth: false
            }
            Icon {
                anchors.centerIn: parent
                visible: !thumbnail.hasImage
                name: row.project.docType === "cloud" ? "cloud" : "grid_on"
                size: 20
                color: AppColors.textSecondary
                opacity: 0.5
            }
        }
        ColumnLayout {
            Layout.fillWidth: true
            spacing: 2

            Label {
                Layout.fillWidth: true
                text: row.text
                size: 14
                font.weight: row.isCurrent ? 700 : 500
                color: row.isCurrent ? AppColors.accent : AppColors.textPrimary
                wrapMode: Text.Wrap
                maximumLineCount: 2
                elide: Text.ElideRight
            }
            Label {
                id: details
                Layout.fillWidth: true
                text: [Texts.translate("projectDrawerSize", {w: row.project.width, h: row.project.height}),
                       Texts.age(row.project.updatedAt), row.remark].filter(Boolean).join("  ")
                size: 12
                color: AppColors.textSecondary
                elide: Text.ElideRight
            }
        }
        Icon {
            name: row.isCurrent ? "check" : "chevron_right"
            size: 20
            color: row.isCurrent ? AppColors.accent : AppColors.textSecondary
        }
    }

    Rectangle {
        width: 3
        height: row.height - 24
        anchors.verticalCenter: parent.verticalCenter
        visible: row.isCurrent
        radius: 1.5
        color: AppColors.accent
    }
}
