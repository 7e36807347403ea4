import QtQuick
import Tessellane.Components

// At the foot of a page of the gallery. Where patterns can be taken at once, it tells their price.
Label {
    property bool hasPatterns: false
    property string hint

    width: parent.width
    text: hasPatterns
        ? Texts.translate("motifAtlasAssetListHint") + " · " + Texts.translate("motifAtlasCost", {count: 1})
        : hint
    padding: 8
    leftPadding: 16
    rightPadding: 16
    size: 12
    color: AppColors.textSecondary
    horizontalAlignment: Text.AlignHCenter
    wrapMode: Text.Wrap
    maximumLineCount: 2
    elide: Text.ElideRight
}
