import QtQuick
import Tessellane.Components
import Tessellane.Gallery

// Shows a pattern of the gallery in the beads that it will have, and what it costs. Answers whether he wants it.
LayerDialog {
    id: dialog

    required property var asset
    required property string canvasBrand

    component DialogLine: Label {
        width: parent.width
        visible: text !== ""
        horizontalAlignment: Text.AlignHCenter
        wrapMode: Text.Wrap
        size: 12
        color: AppColors.textSecondary
    }

    title: asset.name(Language.code)
    preferredWidth: 340
    contentSpacing: 12

    MotifPreview { id: preview; asset: dialog.asset; canvasBrand: dialog.canvasBrand }

    Surface {
        anchors.horizontalCenter: parent.horizontalCenter
        width: 220
        height: 220
        radius: 14
        color: AppColors.patternBackground

        PictureView {
            anchors { fill: parent; margins: 12 }
            image: preview.picture
            fit: PictureView.Contain
            smooth: false
        }
        ProgressRing { anchors.centerIn: parent; visible: preview.loading.running }
        Icon {
            anchors.centerIn: parent
            visible: preview.loading.failure !== ""
            name: "broken_image"
            size: 32
            color: AppColors.symbolOnPattern
        }
    }
    Label {
        width: parent.width
        visible: text !== ""
        text: preview.loading.failure ? Texts.translate(preview.loading.failure) : dialog.asset.caption(Language.code)
        horizontalAlignment: Text.AlignHCenter
        wrapMode: Text.Wrap
    }
    Column {
        width: parent.width
        spacing: 2

        DialogLine { text: preview.colorCount ? Texts.translate("motifAtlasBeadKinds", {count: preview.colorCount}) : "" }
        DialogLine { text: Texts.translate("motifAtlasCost", {count: 1}) }
    }
    actions: [
        TextButton {
            text: Texts.translate("cancel")
            onClicked: dialog.close()
        },
        FilledButton {
            focus: true
            enabled: preview.loading.failure === ""
            text: Texts.translate(dialog.canvasBrand ? "motifAtlasPlace" : "motifAtlasUse")
            onClicked: dialog.closeWith(true)
        }
    ]
}
