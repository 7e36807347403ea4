import QtQuick
import Tessellane.Components
import Tessellane.Sync

// Asks whether a pattern shall take the place of a version of the artwork that it was not made from. Answers true then.
LayerDialog {
    id: dialog

    required property var published
    required property var pattern

    title: Texts.translate("publishReplaceTitle")
    contentSpacing: 16
    actions: [
        TextButton {
            text: Texts.translate("cancel")
            onClicked: dialog.closeWith(false)
        },
        FilledButton {
            text: Texts.translate("updateSubmit")
            textWeight: 700
            color: AppColors.danger
            onClicked: dialog.closeWith(true)
        }
    ]

    component Picture: Surface {
        property alias image: view.image

        width: Math.min(140, (message.width - pictures.spacing) / 2)
        height: width
        radius: 12
        color: AppColors.patternBackground

        PictureView {
            id: view
            anchors { fill: parent; margins: 8 }
            fit: PictureView.Contain
            smooth: false
        }
    }

    Label {
        id: message
        width: parent.width
        text: Texts.translate("publishReplaceMessage")
        size: 14
        leading: 1.5
        wrapMode: Text.Wrap
    }
    Row {
        id: pictures
        anchors.horizontalCenter: parent.horizontalCenter
        spacing: 16

        LabelledPicture {
            text: Texts.translate("workflowStatusPublished")
            Picture { image: dialog.published }
        }
        LabelledPicture {
            text: Texts.translate("syncConflictLocalVersion")
            Picture { image: dialog.pattern }
        }
    }
}
