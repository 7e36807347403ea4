import QtQuick
import QtQuick.Layouts
import Tessellane.Components
import Tessellane.Gallery

// The gallery of ready patterns.
GalleryPage {
    id: page

    // The brand of the canvas that somebody picks a pattern for, which then comes in its beads.
    property string canvasBrand
    readonly property bool hasFound: browser.hasSubjects || browser.hasPatterns
    readonly property string problem: {
        if (!browser.isSearching || hasFound || browser.searching.running)
            return ""
        return Texts.translate(browser.searching.failure || "motifAtlasEmpty")
    }

    // First to all that there is.
    function goBack() {
        if (browser.isSearching || search.text.trim())
            showAll()
        else
            close()
    }
    function showAll() {
        search.clear()
        browser.search("")
    }
    function open(subject: var) { Router.pushView("Tessellane.Gallery/MotifSubjectPage", {subject}) }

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
                text: page.problem || Texts.translate(!browser.isSearching ? "motifAtlasAllThemes"
                                                      : page.hasFound ? "motifAtlasFound" : "motifAtlasSearching")
                color: page.problem ? AppColors.danger : AppColors.textSecondary
                elide: Text.ElideRight
                Speech.text: page.problem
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

    Component {
        id: subjectCard
        MotifCard {
            required property var modelData

            text: modelData.name(Language.code)
            picture: modelData.cover
            detail: Texts.translate("motifAtlasPatternCount", {count: modelData.assetCount})
            onClicked: page.open(modelData)
        }
    }
    MotifGrid {
        visible: !page.hasFound
        isBusy: browser.isSearching && browser.searching.running
        list: browser.subjects
        delegate: subjectCard
    }
    MotifGrid { visible: browser.hasSubjects; list: browser.foundSubjects; delegate: subjectCard }
    MotifAssetGrid {
        visible: browser.hasPatterns
        list: browser.foundPatterns
        canvasBrand: page.canvasBrand
        onPicked: pattern => page.picked(pattern)
    }
}
