import QtQuick
import Tessellane.Components

// Stands at the end of a field for a number.
Label {
    rightPadding: 12
    color: AppColors.textSecondary
}
