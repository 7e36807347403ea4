import QtQuick
import Tessellane.Components
import Tessellane.Gallery

// The gallery of ready patterns. When somebody picks one for his canvas, the page closes with it.
Page {
    id: page

    property bool picking: false

    // First to all that there is.
    function goBack() {
        if (browser.isSearching)
            showAll()
        else
            Router.back()
    }
    function showAll() {
        search.clear()
        browser.search("")
    }
    function open(subject: var) {
        Router.pushView("Tessellane.Gallery/MotifSubjectPage", {subject, picking},
                        pattern => { if (pattern) Router.back(pattern) })
    }

    title: Texts.translate("motifAtlasTitle")
    breadth: Metrics.Broad
    head: SearchInputField {
        id: search
        width: parent.width
        placeholderText: Texts.translate("motifAtlasSearchHint")
        Accessible.name: placeholderText
        onAccepted: browser.search(text)
        onCleared: page.showAll()
    }

    MotifBrowser { id: browser }

    MotifGrid {
        visible: !browser.hasPatterns
        list: browser.subjects
        delegate: MotifCard {
            required property var modelData

            text: modelData.name
            picture: modelData.cover
            detail: Texts.translate("motifAtlasPatternCount", {count: modelData.assetCount})
            onClicked: page.open(modelData)
        }
    }
    MotifAssetGrid {
        visible: browser.hasPatterns
        list: browser.patterns
        picking: page.picking
    }
}
