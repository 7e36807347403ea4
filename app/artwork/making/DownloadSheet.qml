import QtQuick
import QtQuick.Layouts
import Tessellane.Api
import Tessellane.Artwork
import Tessellane.Community
import Tessellane.Components

// Lets somebody choose what to take from a work: its pattern sheet, or the pattern itself.
BottomSheet {
    id: sheet

    required property var artwork
    readonly property bool isOwner: artwork.userUuid === Auth.uuid
    readonly property int price: artwork.downloadPrice
    readonly property bool isPaid: ArtworkPrices.paid.includes(String(artwork.id))
    readonly property bool hasProject: artwork.fileSize > 0

    function take(action: string) {
        close()
        ArtworkActions.run(action, artwork)
    }

    title: Texts.translate("artworkDownloadTitle")
    subtitle: isOwner ? Texts.translate("artworkDownloadOwner")
        : price < 1 ? Texts.translate("artworkDownloadFree")
        : isPaid ? Texts.translate("artworkPaidHint") : Texts.translate("artworkDownloadPriced", {count: price})
    maximumWidth: 520

    header: ToneLabel {
        visible: !sheet.isOwner
        text: sheet.price < 1 ? Texts.translate("artworkPriceFree")
            : sheet.isPaid ? Texts.translate("artworkPaid") : Texts.translate("artworkPrice", {count: sheet.price})
        tone: sheet.price > 0 && !sheet.isPaid ? AppColors.warning : AppColors.success
    }
    DownloadOption {
        icon.name: "grid_on"
        text: Texts.translate("artworkDownloadSheet")
        detail: Texts.translate("artworkDownloadSheetHint")
        obstacle: sheet.isOwner || sheet.artwork.allowBlueprint ? ""
                                                                : Texts.translate("artworkDownloadSheetForbidden")
        onTaken: sheet.take("patternSheet")
    }
    Item { width: 1; height: 10 }
    DownloadOption {
        icon.name: "layers"
        text: Texts.translate(sheet.isOwner ? "artworkDownloadOpen" : "artworkDownloadProject")
        detail: Texts.translate("artworkDownloadProjectHint")
        obstacle: !sheet.hasProject ? Texts.translate("artworkNoSourceFile")
            : sheet.isOwner || sheet.artwork.allowDownload ? ""
                                                           : Texts.translate("artworkDownloadProjectForbidden")
        onTaken: sheet.take(sheet.isOwner ? "editAndUpdate" : "use")
    }
    footer: OutlinedButton {
        Layout.fillWidth: true
        implicitHeight: 46
        text: Texts.translate("cancel")
        onClicked: sheet.close()
    }
}
