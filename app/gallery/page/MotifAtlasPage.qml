import QtQuick
import QtQuick.Layouts
import Tessellane.Components
import Tessellane.Gallery

// The gallery of ready patterns.
GalleryPage {
    id: page

    // The brand of the canvas that somebody picks a pattern for. Then the page closes with one in its beads.
    property string canvasBrand

    // First to all that there is.
    function goBack() {
        if (browser.isSearching || search.text.trim())
            showAll()
        else
            Router.back()
    }
    function showAll() {
        search.clear()
        browser.search("")
    }
    function open(subject: var) {
        Router.pushView("Tessellane.Gallery/MotifSubjectPage", {subject, canvasBrand},
                        pattern => { if (pattern) Router.back(pattern) })
    }

    title: Texts.translate("motifAtlasTitle")
    subtitle: "ASSET LIBRARY"
    head: [
        SearchInputField {
            id: search
            width: parent.width
            placeholderText: Texts.translate("motifAtlasSearchHint")
            Accessible.name: placeholderText
            onAccepted: browser.search(text)
            onCleared: page.showAll()
        },
        RowLayout {
            width: parent.width
            spacing: 12

            component Status: Label {
                bottomPadding: 8
                size: 12
                color: AppColors.textSecondary
            }
            Status {
                Layout.fillWidth: true
                text: !browser.isSearching ? Texts.translate("motifAtlasAllThemes")
                    : browser.subjects.content === PagedList.FirstLoading ? Texts.translate("motifAtlasSearching")
                    : browser.count ? Texts.translate("motifAtlasFound") : ""
                elide: Text.ElideRight
            }
            Status {
                text: browser.count
                    ? Texts.translate(browser.hasPatterns ? "motifAtlasPatternCount" : "motifAtlasThemeCount",
                                      {count: browser.count})
                    : ""
            }
        }
    ]
    foot: MotifHint {
        hasPatterns: browser.hasPatterns
        hint: Texts.translate(browser.count ? "motifAtlasListHint" : "motifAtlasSubtitle")
    }

    MotifBrowser { id: browser }

    MotifGrid {
        visible: !browser.hasPatterns
        isSearching: browser.isSearching
        list: browser.subjects
        delegate: MotifCard {
            required property var modelData

            text: modelData.name(Language.code)
            picture: modelData.cover
            detail: Texts.translate("motifAtlasPatternCount", {count: modelData.assetCount})
            onClicked: page.open(modelData)
        }
    }
    MotifAssetGrid {
        visible: browser.hasPatterns
        list: browser.patterns
        canvasBrand: page.canvasBrand
    }
}
