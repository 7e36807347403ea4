pragma Singleton
import QtQuick
import Tessellane.Components

// How the day that a bead task is planned for is told, by the days that are left.
QtObject {
    function text(daysLeft: int): string {
        if (daysLeft < 0)
            return Texts.translate("beadTaskOverdueDays", {count: -daysLeft})
        return daysLeft === 0 ? Texts.translate("beadTaskToday") : daysLeft === 1 ? Texts.translate("beadTaskTomorrow")
            : Texts.translate("beadTaskDaysLeft", {days: daysLeft})
    }
    function color(daysLeft: int): color {
        return daysLeft < 0 ? AppColors.danger : daysLeft === 0 ? AppColors.warning : AppColors.accent
    }
}
