import QtQuick
import Tessellane.Components

// The one text view: sizes may have fractions, and a line's height follows the size.
Text {
    property real size: 14
    // The distance of two lines as a multiple of the size; 0 leaves it to the font.
    property real leading: 0

    color: AppColors.textPrimary
    font.pointSize: size * 0.75 // at the fixed 96 dpi
    lineHeightMode: leading > 0 ? Text.FixedHeight : Text.ProportionalHeight
    lineHeight: leading > 0 ? size * leading : 1
    textFormat: Text.PlainText
    verticalAlignment: Text.AlignVCenter
}
