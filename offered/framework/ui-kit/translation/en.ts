/* The kit's strings. They are in English in every region. */

export const passwordErrors = {
  tooShort: 'Password should have at least {{minCharacters}} characters',
  invalid: 'Password is missing or invalid',
  mismatch: 'Passwords must match',
};

export const emailErrors = {
  missing: 'Email is required',
  mismatch: 'Email addresses do not match',
  invalid: 'Please enter a valid email address',
};

const nameFields = {
  firstName: { label: 'First Name', error: 'First name is required' },
  lastName: { label: 'Last Name', error: 'Last name is required' },
};

export const keys = {
  /** All strings of the kit, not only those for the feed. */
  tarvik: {
    alertDefaults: { ok: 'OK', cancel: 'Cancel' },
    addressForm: {
      firstName: 'First Name',
      firstNameError: 'First name is required',
      lastName: 'Last Name',
      lastNameError: 'Last name is required',
      address1: 'Address',
      address1Error: 'Address is required',
      address2: 'Apartment, Suite, Floor',
      city: 'City',
      cityError: 'City is required',
      postal: 'Postal Code',
      postalError: 'Postal code is required',
      state: 'State',
      stateError: 'State is required',
      phone: 'Phone',
      phoneError: 'Please enter a valid phone number',
      email: 'Email',
      emailError: 'Please enter a valid email address',
      poBox: 'This is a PO box',
      submit: 'Save Address',
    },
    cart: {
      isEmpty: 'Your cart is empty',
      itemsInCart: 'Items In Your Cart',
      error: 'Quantity and VariantID must be defined to add to cart',
      moveToWishlist: 'Move to Wishlist',
      outOfStock: 'Out of Stock',
      actions: { add: { actionBtn: 'Add to Cart' }, remove: { actionBtn: 'Remove' } },
      digitalWallet: { appleError: 'Apple Pay is not available' },
      item: { unitPrice: 'Unit Price', totalPrice: 'Total Price' },
      summary: {
        subtotal: { defaultValue: 'Calculated at checkout', text: 'Subtotal' },
        tax: { defaultValue: 'Calculated at checkout', text: 'Tax' },
        shipping: { defaultValue: 'Calculated at checkout', text: 'Shipping' },
        total: { defaultValue: 'Calculated at checkout', text: 'Total' },
      },
    },
    filterListDefaults: {
      clearAll: 'Clear All',
      done: 'Done',
      all: 'All',
      reset: 'RESET',
      apply: 'APPLY',
      hintToggle: 'Toggles Filter',
      hintBack: 'Go back one filter level',
    },
    feedback: {
      actions: {
        submit: {
          actionBtn: 'Send Feedback',
          success: 'Thank you for your feedback',
          failure: 'Your feedback could not be sent',
          cancelBtn: 'Cancel',
        },
      },
      title: 'Feedback',
      form: {
        email: {
          label: 'Email',
          placeholder: 'name@example.com',
          error: 'Please enter a valid email address',
        },
        feedback: { label: 'Your Feedback', error: 'Feedback is required' },
      },
    },
    changePassword: {
      actions: { submit: { actionBtn: 'Change Password' } },
      form: {
        errors: { password: passwordErrors },
        currentPassword: { label: 'Current Password' },
        newPassword: { label: 'New Password' },
        confirmPassword: { label: 'Confirm Password' },
      },
    },
    filter: { title: 'Filter', actions: { apply: { actionBtn: 'Apply' } } },
    sort: {
      title: 'Sort By',
      actions: {
        refine: { actionBtn: 'Refine' },
        filter: { actionBtn: 'Filter' },
        sort: { actionBtn: 'Sort' },
      },
    },
    reviews: {
      indicatorDefault: 'out of 5 stars',
      verified: 'Verified Purchase',
      helpful: 'Helpful',
      notHelpful: 'Not Helpful',
      helpfulCount: {
        zero: '',
        one: 'One person found this helpful',
        other: '{{count}} people found this helpful',
      },
      recommendCount: '{{recommendPercent}}% of respondents would recommend this to a friend',
      recommended: 'Yes, I recommend this product.',
      notRecommended: 'No, I do not reccommend this product.',
      syndicatedLabel: 'Originally posted on {{site}}',
    },
    search: {
      recentSearches: 'RECENT SEARCHES',
      actions: {
        clear: { actionBtn: 'Clear', accessibility: 'Clear Recent Search' },
        search: { accessibilityLabel: 'Search and return results for {{value}}' },
      },
    },
    updateNameOrEmail: {
      actions: { submit: { actionBtn: 'Save Changes' } },
      form: {
        ...nameFields,
        emailAddress: { label: 'Email', error: emailErrors },
        password: {
          label: 'Password',
          error: passwordErrors,
        },
      },
    },
    zoomCarousel: {
      actions: {
        close: { actionBtn: 'Close' },
        share: { actionBtn: 'Share' },
        fullscreen: { actionBtn: 'Toggle fullscreen' },
        zoom: { actionBtn: 'Zoom' },
        prev: { actionBtn: 'Previous' },
        next: { actionBtn: 'Next' },
        focus: { actionBtn: 'Focus item in carousel' },
      },
    },
    promoForm: { enterPromo: 'Enter Promo Code', error: 'This promo code is not valid' },
    registration: {
      actions: { submit: { actionBtn: 'Create Account' } },
      errors: { password: passwordErrors },
      form: {
        ...nameFields,
        emailAddress: { label: 'Email', error: emailErrors },
        password: { label: 'Password' },
        confirmPassword: { label: 'Confirm Password' },
      },
    },
    storeLocator: {
      searchPlaceholder: 'City, State or ZIP',
      actions: { showList: { actionBtn: 'Show List' }, searchArea: { actionBtn: 'Search This Area' } },
    },
    moreText: { readMore: 'Read More', readLess: 'Read Less' },
    productIndex: {
      cancel: 'Cancel',
      filterBy: 'Filter By',
      noResults: 'Sorry, no items matched your search.',
      resetFilters: 'RESET FILTER',
      loadMore: 'Load More',
      addToBag: 'Add to Bag',
    },
    checkout: {
      continue: 'Continue',
      shipping: { select: 'Select a Shipping Method' },
      summary: { total: 'Total' },
      creditCardForm: {
        name: 'Name on Card',
        nameError: 'Name is required',
        numberLabel: 'Card Number',
        numberPlaceholder: '0000 0000 0000 0000',
        numberError: 'Please enter a valid card number',
        cscPlaceholder: 'CVV',
        cscError: 'Please enter a valid security code',
        expirationLabel: 'Expiration Date',
        expirationPlaceholder: 'MM/YY',
        expirationError: 'Please enter a valid expiration date',
      },
    },
    applePayButton: { text: 'Buy with Apple Pay' },
    payPalButton: { defaultTitle: 'Checkout', defaultTagLine: 'The safer, easier way to pay' },
    step: { announcements: { stepCompleted: 'Step Completed.' } },
    selector: { close: 'Close', select: 'Select' },
    multiCarousel: { prevBtn: 'Show previous', nextBtn: 'Show next' },
    shareButton: {
      text: 'Share',
      copied: 'Copied to clipboard',
      notCopied: 'Could not copy to clipboard',
      notSupported: 'Sharing is not supported',
    },
    emailForm: { placeholder: 'Email Address', error: 'Please enter a valid email address' },
    button: { apply: 'Apply' },
  },
};
