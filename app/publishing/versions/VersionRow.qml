import QtQuick
import Tessellane.Components

// One version of an artwork on the line of its history.
Item {
    id: row

    required property var modelData
    required property int index
    property bool isLast: false
    // While one of them is being brought back.
    property bool isBusy: false
    readonly property bool isDeleted: Boolean(modelData.deletedAt)
    readonly property bool canReturn: !modelData.isCurrent && !isDeleted
    readonly property bool isAnimated: modelData.artworkType === 2

    signal rollbackWanted()

    implicitHeight: card.height + 10

    Rectangle { // from one version to the next
        x: 15
        y: row.index === 0 ? dot.y + 6 : 0
        width: 2
        height: row.isLast ? dot.y + 6 - y : parent.height - y
        color: AppColors.border
    }
    Rectangle {
        id: dot
        x: 10
        y: (card.height - height) / 2
        width: 12
        height: 12
        radius: 6
        color: row.modelData.isCurrent ? AppColors.accent : AppColors.pageBackground
        border { width: 2; color: row.modelData.isCurrent ? AppColors.accent : AppColors.textSecondary }
    }
    Card {
        id: card
        x: 34
        width: parent.width - x
        height: Math.max(72, texts.height + 24)
        radius: 14
        borderColor: row.modelData.isCurrent ? AppColors.accent : AppColors.border
        opacity: row.isDeleted ? 0.45 : 1

        TapHandler { enabled: row.canReturn && !row.isBusy; onTapped: row.rollbackWanted() }

        Surface {
            id: picture
            x: 12
            anchors.verticalCenter: parent.verticalCenter
            width: 48
            height: 48
            radius: 8
            color: AppColors.patternBackground

            NetworkImageView {
                anchors { fill: parent; margins: 3 }
                visible: address !== ""
                address: row.modelData.animationPreviewUrl || row.modelData.previewUrl || ""
                asUser: true // its author alone sees earlier versions
                fit: PictureView.Contain
                hasGround: false
                errorView: Icon { name: "broken_image"; size: 20; color: AppColors.symbolOnPattern }
            }
            Loader {
                anchors.centerIn: parent
                active: !row.modelData.animationPreviewUrl && !row.modelData.previewUrl
                sourceComponent: Icon {
                    name: row.isAnimated ? "animation" : "image"
                    size: 20
                    color: AppColors.symbolOnPattern
                }
            }
        }
        Column {
            id: texts
            anchors { left: picture.right; leftMargin: 12; right: button.left; rightMargin: 8 }
            anchors.verticalCenter: parent.verticalCenter
            spacing: 3

            Flow {
                width: parent.width
                spacing: 8

                Label {
                    text: Texts.translate("versionLabel", {no: row.modelData.versionNo})
                    font.weight: 600
                }
                ToneLabel {
                    visible: row.modelData.isCurrent || row.isDeleted
                    text: Texts.translate(row.isDeleted ? "versionDeleted" : "versionCurrent")
                    textSize: 10.5
                    tone: row.isDeleted ? AppColors.danger : AppColors.accent
                }
            }
            Label {
                width: parent.width
                text: row.modelData.createdAt ? PlainTimes.moment(row.modelData.createdAt) : "--"
                size: 12
                color: AppColors.textSecondary
            }
            Label {
                width: parent.width
                visible: row.isAnimated
                text: Texts.translate("versionTypeAnimated")
                size: 12
                color: AppColors.textSecondary
            }
        }
        IconButton {
            id: button
            anchors { right: parent.right; rightMargin: 8; verticalCenter: parent.verticalCenter }
            visible: row.canReturn
            loading: row.isBusy
            icon.name: "restore"
            text: Texts.translate("versionRollback")
            onClicked: row.rollbackWanted()
        }
    }
}
