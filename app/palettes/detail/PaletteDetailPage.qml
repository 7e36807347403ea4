import QtQuick
import QtQuick.Layouts
import Tessellane.Api
import Tessellane.Components
import Tessellane.Palettes

// A shared palette with all its colours, to like it and to save it.
Page {
    id: page

    required property var paletteId
    // As a list has shown it, if it comes from one.
    property var palette
    readonly property var loaded: SharedPalettes.palette(paletteId)
    readonly property var present: loaded.value ?? palette

    function showMenu(button: Item) {
        const entries = [{value: "link", icon: "share", label: Texts.translate("paletteShareLink")},
                         {value: "id", icon: "content_copy", label: Texts.translate("paletteCopyId")}]
        if (present?.isOwner && !present.isShared)
            entries.unshift({value: "relist", icon: "upload", label: Texts.translate("paletteRelist")})
        Layers.open("Tessellane.Components/ActionMenu", {parent: button, y: button.height, entries}, choice => {
            if (choice === "relist") {
                changes.relist(page.present)
            } else if (choice === "link") {
                const text = page.title + " - Tessellane Guild\n" + WebPages.linkInto("/palettes/" + page.paletteId)
                Layers.open("Tessellane.Components/CopyTextDialog", {title: Texts.translate("paletteShareTitle"), text})
            } else if (choice === "id") {
                Clipboard.copy(page.paletteId)
                Layers.showToast(Texts.translate("paletteIdCopied"))
            }
        })
    }

    breadth: Metrics.Broad
    title: present?.name || Texts.translate("paletteDetailTitle")
    actions: IconButton {
        icon.name: "more_horiz"
        text: Texts.translate("paletteMenu")
        Accessible.role: Accessible.ButtonMenu
        onClicked: page.showMenu(this)
    }
    foot: Loader {
        width: parent.width
        active: Boolean(page.loaded.value)
        sourceComponent: actions
    }
    Component.onCompleted: {
        if (loaded.failure)
            loaded.refresh()
    }

    PaletteListing { id: changes }

    Loader {
        anchors.fill: parent
        focus: true
        sourceComponent: page.loaded.value ? body : page.loaded.loading ? loading : failed
    }

    Component {
        id: loading
        Item { LoadingAnimation { anchors.centerIn: parent } }
    }
    Component {
        id: failed
        Item {
            LoadFailedView {
                anchors.centerIn: parent
                width: Math.min(parent.width - 48, 420)
                missing: Texts.translate("paletteLoadFailed")
                failure: page.loaded.failure
                onRetry: page.loaded.refresh()
            }
        }
    }
    Component {
        id: body
        PaletteColors {
            margin: page.margin
            palette: page.loaded.value
        }
    }
    Component {
        id: actions
        Item {
            implicitHeight: 72

            Rectangle { anchors.fill: parent; color: AppColors.cardBackground }
            Divider { width: parent.width }
            RowLayout {
                anchors.centerIn: parent
                width: parent.width - 2 * Metrics.margin(parent.width)
                spacing: 10

                OutlinedButton {
                    readonly property var shown: page.loaded.value

                    Layout.fillWidth: true
                    Layout.preferredWidth: 1
                    implicitHeight: 48
                    icon.name: shown.isLiked ? "favorite" : "favorite_border"
                    color: Theme.shade("#CC2B2B", "#FF8787")
                    text: shown.likeCount
                    textWeight: 700
                    Accessible.name: Texts.translate("paletteLike")
                    Accessible.description: shown.likeCount
                    Accessible.checkable: true
                    Accessible.checked: shown.isLiked
                    onClicked: SharedPalettes.like(shown)
                }
                SavePaletteLocalEntry {
                    Layout.fillWidth: true
                    Layout.preferredWidth: 3
                    paletteId: page.paletteId
                }
            }
        }
    }
}
