import QtQuick
import QtQuick.Layouts
import Tessellane.Components
import Tessellane.Promotion

// Offers all that one needs to show a work elsewhere.
LayerDialog {
    id: dialog

    required property var artwork
    // A PatternOrigin.
    required property var origin
    readonly property bool isSheet: tabs.current > 0

    title: Texts.translate("promoKitTitle")
    preferredWidth: 480
    radius: 24
    contentSpacing: 12
    defaultAction: saveAllButton
    isPersonal: true
    actions: [
        TextButton {
            text: Texts.translate("commonClose")
            onClicked: dialog.close()
        }
    ]

    // Lies over a corner of the picture.
    component PictureButton: TonalButton {
        implicitHeight: 32
        horizontalPadding: 18
        textSize: 13
    }

    PromotionKit { id: kit; artwork: dialog.artwork; origin: dialog.origin }

    RowLayout {
        width: parent.width
        spacing: 12

        Label {
            Layout.fillWidth: true
            text: Texts.translate("promoKitSubtitle")
            size: 13
            color: AppColors.textSecondary
            wrapMode: Text.Wrap
        }
        ToneLabel {
            visible: kit.isForAi
            symbol: "paid"
            tone: AppColors.warning
            text: Texts.translate("promoKitCost", {count: kit.writingCost})
        }
    }
    PageTabs {
        id: tabs
        width: parent.width
        labels: [Texts.translate("promoKitPosterTab"), Texts.translate("promoKitOriginalBlueprintTab"),
                 Texts.translate("promoKitMirroredBlueprintTab")]
        icons: ["wallpaper", "grid_on", "flip"]
    }
    Surface {
        width: parent.width
        height: 290
        radius: 14
        color: AppColors.panelBackground

        PictureView {
            anchors { fill: parent; margins: 8 }
            visible: kit.hasPictures && !kit.drawing.running
            image: kit.pictures[tabs.current]
            fit: PictureView.Contain
        }
        Column {
            anchors.centerIn: parent
            width: parent.width - 48
            visible: kit.drawing.running || kit.drawing.failure !== ""
            spacing: 12

            LoadingAnimation {
                anchors.horizontalCenter: parent.horizontalCenter
                visible: kit.drawing.running
                size: 40
            }
            Icon {
                anchors.horizontalCenter: parent.horizontalCenter
                visible: !kit.drawing.running
                name: "broken_image"
                size: 40
                color: AppColors.danger
            }
            Label {
                width: parent.width
                text: Texts.translate(kit.drawing.failure || "promoKitGenerating")
                color: AppColors.textSecondary
                horizontalAlignment: Text.AlignHCenter
                wrapMode: Text.Wrap
            }
            OutlinedButton {
                anchors.horizontalCenter: parent.horizontalCenter
                visible: !kit.drawing.running
                text: Texts.translate("artworkRetry")
                onClicked: kit.draw()
            }
        }
        PictureButton {
            x: 8
            y: 8
            visible: dialog.isSheet && kit.hasPictures
            enabled: !kit.drawing.running
            icon.name: "edit"
            text: Texts.translate(kit.sheet.showWatermark ? "promoKitWatermarkSettings" : "promoKitWatermarkOff")
            onClicked: Layers.open("Tessellane.Exports/WatermarkSettingsDialog", {sheet: kit.sheet},
                                   settings => { if (settings) kit.changeWatermark(settings) })
        }
        PictureButton {
            anchors { right: parent.right; bottom: parent.bottom; margins: 8 }
            visible: kit.hasPictures
            enabled: !kit.drawing.running && !kit.saving.running
            loading: kit.saving.subjects.includes(tabs.current)
            icon.name: "download"
            text: Texts.translate("promoKitSaveCurrent")
            onClicked: kit.save(tabs.current)
        }
    }
    FilledButton {
        id: saveAllButton
        width: parent.width
        implicitHeight: 44
        visible: kit.hasPictures
        enabled: !kit.drawing.running && !kit.saving.running
        loading: kit.saving.subjects.includes("all")
        icon.name: "save"
        text: Texts.translate("promoKitSaveAll")
        textWeight: 700
        onClicked: kit.saveAll()
    }
    PromotionPost {
        width: parent.width
        visible: kit.hasPictures
        kit: kit
    }
}
