import QtQuick
import Tessellane.Components
import Tessellane.Gallery

// The patterns of a subject of the gallery.
GalleryPage {
    id: page

    required property var subject
    property string canvasBrand

    title: subject.name(Language.code)
    subtitle: Texts.translate("motifAtlasPatternCount", {count: subject.assetCount})
    foot: MotifHint { hasPatterns: true }

    MotifPatterns { id: subjectPatterns; subject: page.subject }
    MotifAssetGrid {
        list: subjectPatterns.patterns
        canvasBrand: page.canvasBrand
        onPicked: pattern => page.picked(pattern)
    }
}
