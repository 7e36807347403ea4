import QtQuick
import Tessellane.Api
import Tessellane.Community
import Tessellane.Components

// What can be done with a work. Whoever does it hangs it into the ArtworkActions.
ActionMenu {
    id: menu

    required property var artwork
    readonly property bool isOwner: artwork.userUuid === Auth.uuid

    readonly property var viewEntry: ({
        name: "viewBeads", icon: "grid_on", label: "beadViewerOpen",
        hidden: artwork.hasAnimation || artwork.fileSize < 1 || !(isOwner || artwork.allowBlueprint)
    })
    readonly property var promotionEntry: ({name: "promote", icon: "campaign", label: "promoKitAction"})
    readonly property var ownEntries: [
        promotionEntry,
        {name: "versionHistory", icon: "history", label: "artworkActionVersionHistory"},
        {name: "quickEdit", icon: "edit_note", label: "artworkActionQuickEdit"},
        {name: "chooseAlbum", icon: "folder", label: "artworkAlbumAdd"},
        {name: "patternSheet", icon: "grid_4x4", label: "artworkActionBeadBlueprint"},
        viewEntry,
        {name: "beadTask", icon: "add_task", label: "beadTaskCreate",
         hidden: artwork.hasAnimation || artwork.fileSize < 1},
        {name: "setPrivate", icon: "visibility_off", label: "artworkActionSetPrivate",
         hidden: artwork.status !== "normal"},
        {name: "setPublic", icon: "visibility", label: "artworkActionSetPublic", hidden: artwork.status !== "private"},
        {name: "editAndUpdate", icon: "edit", label: "artworkActionEditUpdate"},
        {name: "remove", icon: "delete_outline", label: "artworkActionDelete", destructive: true}
    ]
    readonly property var visitorEntries: [
        promotionEntry,
        viewEntry,
        {name: "savePreview", icon: "image", label: "artworkActionSavePreview", hidden: !artwork.previewUrl},
        {name: "report", icon: "flag", label: "reportEntryArtwork", destructive: true},
        {name: "blockAuthor", icon: artwork.isBlocked ? "check_circle" : "block",
         label: artwork.isBlocked ? "unblockUser" : "artworkActionBlockAuthor", destructive: !artwork.isBlocked,
         hidden: !artwork.userUuid}
    ]
    readonly property string shareText: (artwork.title || Texts.translate("artworkUntitled")) + " - Tessellane Guild\n"
        + WebPages.linkInto("/artworks/" + artwork.id)

    function copyId() {
        Clipboard.copy(artwork.id)
        Layers.showToast(Texts.translate("artworkActionIdCopied"))
    }
    function share() {
        Layers.open("Tessellane.Components/CopyTextDialog",
                    {title: Texts.translate("artworkShareTitle"), text: shareText})
    }

    isPersonal: true // the next user is offered other actions
    title: artwork.title.trim() || Texts.translate("artworkUntitled")
    entries: [
        {value: share, icon: "share", label: Texts.translate("artworkShareLink")},
        {value: copyId, icon: "content_copy", label: Texts.translate("artworkActionCopyId")}
    ].concat((isOwner ? ownEntries : visitorEntries).filter(entry => !entry.hidden).map(entry => ({
        value: () => ArtworkActions.run(entry.name, menu.artwork),
        icon: entry.icon,
        label: Texts.translate(entry.label),
        destructive: entry.destructive
    })))
    onAboutToHide: answer?.()
}
