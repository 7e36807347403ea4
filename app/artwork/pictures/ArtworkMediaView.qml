import QtQuick
import Tessellane.Community
import Tessellane.Components

// The picture of a published work, as large as its page has room for. A press opens it over the whole window.
Card {
    id: view

    required property var artwork
    // The height that its page has for it.
    property real room: 372

    readonly property string address: (artwork.hasAnimation && artwork.animationPreviewUrl) || artwork.previewUrl || ""
    readonly property real largest: Math.max(240, Math.min(room - 72, width - 28))

    function openWhole() {
        Layers.open("Tessellane.Components/PictureViewer",
                    {pictures: [{url: address, title: artwork.title, asUser: picture.asUser}], minimumZoom: 0.5,
                     isPattern: true})
    }

    implicitHeight: largest + 72
    // Patterns have dark outlines, so it stays light.
    gradientColors: [Theme.shade("#FFF6E4", "#F1E7D8"), Theme.shade("#FBE9E4", "#E8D9D3")]
    gradientEnd: "1,1"

    Item {
        id: lights
        anchors.fill: parent
        clip: true

        component Light: Glow {
            required property point place

            x: place.x * lights.width - width / 2
            y: place.y * lights.height - height / 2
            height: width
        }
        // Pink and green are grey where they meet, so they keep apart.
        Light { place: Qt.point(0.36, 0.34); width: 0.9 * lights.width; color: "#57F28BA2" }
        Light { place: Qt.point(0.66, 0.74); width: 0.84 * lights.width; color: "#57A9DC9A" }
    }
    LooseBeads { anchors.fill: parent; unit: 1.3 }

    PressableCard {
        anchors.horizontalCenter: parent.horizontalCenter
        y: 14
        width: Math.min(view.largest, view.width - 28)
        height: view.largest
        visible: view.address !== ""
        focusPolicy: Qt.NoFocus // the button below does the same
        Accessible.ignored: true
        dims: false
        onClicked: view.openWhole()

        contentItem: NetworkImageView {
            id: picture
            address: view.address
            asUser: ArtworkLooks.isPrivate(view.artwork)
            fit: PictureView.Contain
            smooth: false
            plays: true
            hasGround: false
        }
    }
    Surface {
        anchors.centerIn: parent
        width: 160
        height: 160
        visible: view.address === ""
        radius: 20
        color: "#14756A5F"

        Icon {
            anchors.centerIn: parent
            name: "image"
            outlined: true
            size: 48
            color: "#80756A5F"
        }
    }
    Surface {
        x: 14
        y: 14
        width: badge.width + 20
        height: 28
        visible: view.artwork.hasAnimation
        radius: height / 2
        color: "#7C4DFF"

        Row {
            id: badge
            anchors.centerIn: parent
            spacing: 4

            Icon { name: "play_arrow"; size: 16; color: "white" }
            Label { text: Texts.translate("artworkAnimation"); size: 12; font.weight: 700; color: "white" }
        }
    }
    Surface { // all its colours, side by side
        readonly property var colors: view.artwork.colorGroup.map(entry => entry.color)
        // Where a colour begins, and where it ends just before the next one.
        readonly property var edges: Array.from({length: 2 * colors.length},
                                                (_, edge) => Math.ceil(edge / 2) - edge % 2 / 1000)

        anchors { left: parent.left; right: whole.left; verticalCenter: whole.verticalCenter }
        anchors { leftMargin: 18; rightMargin: 18 }
        visible: colors.length > 1
        implicitHeight: 7
        radius: height / 2
        gradientColors: edges.map((_, edge) => colors[Math.floor(edge / 2)])
        gradientStops: edges.map(edge => edge / colors.length)
        gradientEnd: "1,0"
        borderWidth: 1
        borderColor: "#1F000000"
    }
    LabelledButton {
        id: whole
        anchors { right: parent.right; bottom: parent.bottom; margins: 12 }
        implicitHeight: 34
        horizontalPadding: 16
        visible: view.address !== ""
        textSize: 12.5
        textWeight: 700
        icon.name: "crop_free"
        color: AppColors.textPrimary
        fillColor: Qt.alpha(AppColors.cardBackground, 0.92)
        frameColor: AppColors.border
        text: Texts.translate("artworkViewOriginal")
        onClicked: view.openWhole()
    }
}
