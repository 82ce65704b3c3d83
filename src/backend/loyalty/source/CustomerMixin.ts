import type { Constructor } from '@framework/commerce-datasource/mixin';
import type { VoskDataSource } from '@/backend/client/VoskDataSource';
import type { CustomerUpdateInput, SmsMarketingConsentStateEnum } from '@/records/loyalty/schema.generated';
import type { StyleQuizAnswers } from '@/reports/attributes/styleQuiz';
import {
  currentCustomerQuery,
  customerUpdateMutation,
  mergeRequestMutation,
  quarterlyDiscountQuery,
  specialFeaturesQuery,
} from './customer.documents';

export const CustomerMixin = <T extends Constructor<VoskDataSource>>(Parent: T) =>
  class Customer extends Parent {
    async getCurrentCustomer() {
      const response = await this.authGraphQLRequest(currentCustomerQuery);
      return { data: response?.currentCustomer, query: currentCustomerQuery };
    }

    /** Returns the whole response, in which the data is two levels deep. */
    async getQuarterlyDiscount() {
      const data = await this.authGraphQLRequest(quarterlyDiscountQuery);
      return { data, query: quarterlyDiscountQuery };
    }

    /** Like `getQuarterlyDiscount`, returns the whole response. */
    async getSpecialFeatures() {
      const data = await this.authGraphQLRequest(specialFeaturesQuery);
      return { data, query: specialFeaturesQuery };
    }

    updateCustomer(input: CustomerUpdateInput) {
      return this.authGraphQLMutationRequest(customerUpdateMutation, { input });
    }

    updateCustomerBirthday(birthdate: string) {
      return this.updateCustomer({ birthdate });
    }

    /** Saves the answers of the style quiz. Completing it makes the customer a member. */
    updateCustomerPreferences(responses: StyleQuizAnswers, preferenceQuizzCompleted: boolean) {
      return this.updateCustomer({
        clothingLines: responses.clothingLines,
        interests: responses.interests,
        preferredApparelSize: responses.topSize,
        preferredBrands: responses.brands,
        preferredCategories: responses.categories,
        preferredPantsSize: responses.bottomSize,
        preferredShoesSize: responses.shoesSize,
        vendors: responses.vendors,
        preferenceQuizzCompleted,
        loyaltyProgramEnrolled: true,
      });
    }

    updateCustomerSmsContact(
      phoneNumber: string | null,
      smsMarketingConsentState?: SmsMarketingConsentStateEnum,
    ) {
      return this.updateCustomer({ phoneNumber, smsMarketingConsentState });
    }

    updateFavoriteBrands(preferredBrands: readonly string[]) {
      return this.updateCustomer({ preferredBrands });
    }

    /** Requests to merge the points of the customer's other account into this one. */
    requestAccountLink(secondaryEmail: string) {
      return this.authGraphQLMutationRequest(mergeRequestMutation, { input: { secondaryEmail } });
    }
  };
