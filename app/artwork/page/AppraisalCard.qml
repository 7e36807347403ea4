import QtQuick
import Tessellane.Artwork
import Tessellane.Components

// What the community says of a work.
DetailSection {
    property alias text: label.text

    SectionHeading { width: parent.width; symbol: "auto_awesome"; text: Texts.translate("artworkAppraisal") }
    SelectableLabel { id: label; width: parent.width; size: 14 }
}
